/** Fields whose values no log may hold: sign-in codes, payment data, and who a customer is. */
const SECRET_FIELDS = new Set([
  'adyenCard',
  'adyenDigital',
  'paymentEncryptedSecurityCode',
  'redirectResult',
  'identificationData',
  'birthdate',
  'code',
  'phone',
  'phoneNumber',
  'phone_number',
  'local_phone_number',
  'email',
]);
const MASK = '[hidden]';

/** The value as JSON text, with the content of secret fields masked at any depth. */
export function redactedJson(value: unknown): string {
  return (
    JSON.stringify(value, (field, member) =>
      SECRET_FIELDS.has(field) && member ? MASK : member,
    ) ?? 'undefined'
  );
}

/** An error as JSON text; its own JSON would lack what it says. */
export function errorJson(error: unknown): string {
  const { message, ...details } = error as Error;
  return redactedJson({ message, ...details });
}

/** A secret parameter up to its end; inside a carried link, "?", "&", "#" and "=" are encoded. */
const SECRET_PARAMETER = new RegExp(
  String.raw`((?:[?&#]|%(?:25)*(?:3F|26|23))(?:${[...SECRET_FIELDS].join('|')})(?:=|%(?:25)*3D))(?:(?!%(?:25)*(?:26|23))[^&#])+`,
  'gi',
);

/** A link, which may carry another one in encoded form, with its secret parameters masked. */
export function redactedLink(link: string): string {
  return link.replace(SECRET_PARAMETER, `$1${MASK}`);
}
