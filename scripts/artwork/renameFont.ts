/**
 * Rewrites a TrueType font with a new `name` table and leaves the content of the other tables
 * alone, apart from the checksum in `head`. `renameFont` reads the table directory, swaps in the
 * output of `nameTable`, lays all tables out again and records their new offsets. The checksum of
 * the whole file comes last, since it depends on every other byte.
 */
const TABLE_RECORD_BYTES = 16;
const FONT_CHECKSUM = 0xb1b0afba;

/**
 * Sums big-endian 32-bit words, wrapping at 2^32. The length must be a multiple of four, or the
 * last read throws; hence `padded`.
 */
function checksum(data: Buffer): number {
  let sum = 0;
  for (let at = 0; at < data.length; at += 4) sum = (sum + data.readUInt32BE(at)) >>> 0;
  return sum;
}

/**
 * `-length & 3` is the number of bytes up to the next multiple of four: 3 for a length of 5, 0 for
 * 8.
 */
const padded = (data: Buffer) => Buffer.concat([data, Buffer.alloc(-data.length & 3)]);

/** Builds the font's `name` table, in UTF-16, which every system reads. */
function nameTable(names: [id: number, text: string][]): Buffer {
  const header = Buffer.alloc(6 + names.length * 12);
  header.writeUInt16BE(names.length, 2);
  header.writeUInt16BE(header.length, 4);
  const texts = names.map(([, text]) => Buffer.from(text, 'utf16le').swap16());
  // Counts bytes from the start of the texts, not of the table; the header holds that start
  // separately.
  let offset = 0;
  names.forEach(([id], index) => {
    const length = texts[index]?.length ?? 0;
    const [windows, unicode, english] = [3, 1, 0x409];
    [windows, unicode, english, id, length, offset].forEach((value, field) =>
      header.writeUInt16BE(value, 6 + index * 12 + field * 2),
    );
    offset += length;
  });
  return Buffer.concat([header, ...texts]);
}

/**
 * Renames a TrueType font. Instances of a variable font share its name, and iOS registers only the
 * first font of each name.
 */
export function renameFont(font: Buffer, family: string, style: string, copyright: string): Buffer {
  const count = font.readUInt16BE(4);
  const tables = Array.from({ length: count }, (_, index) => {
    const record = 12 + index * TABLE_RECORD_BYTES;
    const tag = font.toString('latin1', record, record + 4);
    const start = font.readUInt32BE(record + 8);
    return { tag, data: font.subarray(start, start + font.readUInt32BE(record + 12)) };
  });
  const fullName = `${family} ${style}`;
  const postScriptName = fullName.replaceAll(' ', '');
  // The ids must stay in ascending order, as the format wants sorted records.
  const name = nameTable([
    [0, copyright],
    [1, fullName],
    [2, 'Regular'],
    [3, postScriptName],
    [4, fullName],
    [6, postScriptName],
  ]);

  const directory = Buffer.from(font.subarray(0, 12 + count * TABLE_RECORD_BYTES));
  const bodies: Buffer[] = [];
  let offset = directory.length;
  let head = 0;
  tables.forEach(({ tag, data }, index) => {
    // A copy, so that clearing the field in `head` does not alter the caller's font.
    const body = Buffer.from(tag === 'name' ? name : data);
    if (tag === 'head') {
      head = offset;
      body.writeUInt32BE(0, 8);
    }
    const whole = padded(body);
    const record = 12 + index * TABLE_RECORD_BYTES;
    directory.writeUInt32BE(checksum(whole), record + 4);
    directory.writeUInt32BE(offset, record + 8);
    // The recorded length leaves out the padding, though the checksum and the next offset include
    // it.
    directory.writeUInt32BE(body.length, record + 12);
    bodies.push(whole);
    offset += whole.length;
  });
  const renamed = Buffer.concat([directory, ...bodies]);
  // The field was zero while summing, so this value brings the sum of the whole file to
  // `FONT_CHECKSUM`.
  renamed.writeUInt32BE((FONT_CHECKSUM - checksum(renamed)) >>> 0, head + 8);
  return renamed;
}
