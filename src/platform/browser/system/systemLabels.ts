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
    allow: 'Allow',
    dontAllow: 'Don’t allow',
    locationPrompt: 'Allow Tovu to use your location?',
    locationSetting: 'Settings: location for Tovu',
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
    allow: 'Permitir',
    dontAllow: 'No permitir',
    locationPrompt: '¿Permitir que Tovu use tu ubicación?',
    locationSetting: 'Ajustes: ubicación para Tovu',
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
    allow: 'Permitir',
    dontAllow: 'Não permitir',
    locationPrompt: 'Permitir que o Tovu use a sua localização?',
    locationSetting: 'Ajustes: localização para o Tovu',
  },
};

/** The operating system's own words. The played phone is set to the app's language. */
export function getSystemLabels(): typeof labels.en {
  const language = document.documentElement.lang.slice(0, 2);
  return language === 'es' || language === 'pt' ? labels[language] : labels.en;
}
