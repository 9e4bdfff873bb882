import { escapeRegExp } from 'es-toolkit/string/escapeRegExp';

/** Fields whose values no log may hold: sign-in codes, payment data, who lives where, and notes. */
const SECRET_FIELDS = new Set([
  'token',
  'cardNumber',
  'expiryMonth',
  'expiryYear',
  'securityCode',
  'holderName',
  'cardHolderName',
  'paymentEncryptedSecurityCode',
  'redirectResult',
  'sessionData',
  'birthdate',
  'code',
  'phone',
  'phoneNumber',
  'phone_number',
  'local_phone_number',
  'email',
  'firstName',
  'lastName',
  'first_name',
  'last_name',
  'formattedAddress',
  'selectedAddress',
  'address1',
  'address2',
  'street',
  'streetNumber',
  'route',
  'aptNumber',
  'apartmentNumber',
  'neighborhood',
  'neighbourhood',
  'zip',
  'deliveryInstructions',
  'riderNotes',
  // What the customer writes about an order that went wrong.
  'reason',
  'plusCode',
  'lat',
  'lng',
  'latitude',
  'longitude',
]);
const MIN_LENGTH_INSIDE_WORDS = 5;
/** Identity numbers keep their last four characters, by which support can match them. */
const IDENTITY_FIELDS = new Set([
  'identificationData',
  'identification_value',
  'holderDocument',
  'documentNumber',
  'identityDocument',
]);
const MASK = '[hidden]';

/** Every character but the last four. */
export const hideDigitsRgx = /.(?=.{4})/gs;

const isSecret = (holder: object, field: string): boolean =>
  SECRET_FIELDS.has(field) ||
  IDENTITY_FIELDS.has(field) ||
  field.startsWith('encrypted') ||
  // A customer's record has their name once more as "name", which for products is no secret.
  (field === 'name' && ('first_name' in holder || 'firstName' in holder)) ||
  // An order's attributes, such as the flat and the notes for the rider.
  (field === 'value' && 'name' in holder);

function masked(field: string, value: unknown): string {
  const keepsLastFour = IDENTITY_FIELDS.has(field) && typeof value === 'string' && value.length > 4;
  return keepsLastFour ? value.replace(hideDigitsRgx, '*') : MASK;
}

/** The value as JSON text, with the content of secret fields masked at any depth. */
export function redactedJson(value: unknown): string {
  return (
    JSON.stringify(value, function (this: object, field, member) {
      return member && isSecret(this, field) ? masked(field, member) : member;
    }) ?? 'undefined'
  );
}

/** Each secret string or number in `value`, with its masked form. */
function secretsIn(value: unknown, secretField?: string): [secret: string, mask: string][] {
  if (typeof value === 'string' || typeof value === 'number') {
    return secretField && value ? [[String(value), masked(secretField, value)]] : [];
  }
  const holder = value ?? {};
  return Object.entries(holder).flatMap(([field, member]) =>
    secretsIn(member, secretField ?? (isSecret(holder, field) ? field : undefined)),
  );
}

/** An error message with every secret of `variables` masked: servers quote the values they reject. */
export function redactedMessage(message: string, variables: unknown): string {
  return (
    secretsIn(variables)
      // Longest first, so that a secret that contains another is masked whole.
      .sort(([a], [b]) => b.length - a.length)
      .reduce((text, [secret, mask]) => {
        const forms = [JSON.stringify(secret).slice(1, -1), secret].map(escapeRegExp).join('|');
        // A short one as a whole word only: the flat number 5 leaves the status code 500 readable.
        const isShort = secret.length < MIN_LENGTH_INSIDE_WORDS;
        const pattern = isShort ? `(?<!\\w)(?:${forms})(?!\\w)` : forms;
        return text.replace(new RegExp(pattern, 'g'), () => mask);
      }, message)
  );
}

/** An error as JSON text; `JSON.stringify` alone would omit its message. */
export function errorJson(error: unknown): string {
  const { message, ...details } = error as Error;
  return redactedJson({ message, ...details });
}

/** A secret parameter up to its end; inside a carried link, "?", "&", "#" and "=" are encoded. */
const SECRET_PARAMETER = new RegExp(
  String.raw`((?:[?&#]|%(?:25)*(?:3F|26|23))(?:${[...SECRET_FIELDS, ...IDENTITY_FIELDS].join('|')})(?:=|%(?:25)*3D))(?:(?!%(?:25)*(?:26|23))[^&#])+`,
  'gi',
);

/** A link, which may carry another one in encoded form, with its secret parameters masked. */
export function redactedLink(link: string): string {
  return link.replace(SECRET_PARAMETER, `$1${MASK}`);
}
