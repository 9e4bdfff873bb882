export const isMicrosoftEmail = /@(?:live|outlook|hotmail|msn)\.com$/iu;

export const isValidMicrosoftEmail = /^\w[\w-]*(?:\.[\w-]+)*@(?:live|outlook|hotmail|msn)\.com$/iu;

/** The local part, then two or more domain labels; ".web" is refused anywhere in the domain. */
export const isValidNonMicrosoftEmail =
  /^[\p{L}\p{N}_-](?:[\p{L}\p{N}_#'+./-]*[\p{L}\p{N}_-])?@(?!.*\.web)(?:[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?\.)+[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?$/iu;

export const isEmailValid = (email: string): boolean =>
  (isMicrosoftEmail.test(email) ? isValidMicrosoftEmail : isValidNonMicrosoftEmail).test(email);
