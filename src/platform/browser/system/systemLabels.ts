const labels = {
  en: {
    ok: 'OK',
    cancel: 'Cancel',
    close: 'Close',
    pay: 'Pay',
    share: 'Share',
    copy: 'Copy',
    messages: 'Messages',
    mail: 'Mail',
  },
  es: {
    ok: 'OK',
    cancel: 'Cancelar',
    close: 'Cerrar',
    pay: 'Pagar',
    share: 'Compartir',
    copy: 'Copiar',
    messages: 'Mensajes',
    mail: 'Correo',
  },
  pt: {
    ok: 'OK',
    cancel: 'Cancelar',
    close: 'Fechar',
    pay: 'Pagar',
    share: 'Compartilhar',
    copy: 'Copiar',
    messages: 'Mensagens',
    mail: 'E-mail',
  },
};

/** The operating system's own words. The played phone is set to the app's language. */
export function getSystemLabels(): typeof labels.en {
  const language = document.documentElement.lang.slice(0, 2);
  return language === 'es' || language === 'pt' ? labels[language] : labels.en;
}
