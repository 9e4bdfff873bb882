import type { IconName } from '@/ui';

export const DEFAULT_ADDRESS_LABEL_NAME = 'Other';
export const localeStringForAnalytics = 'en-US';

type LabelNames = Partial<Record<string, string>>;

const spanishNames: LabelNames = { '001': 'Hogar', '002': 'Oficina', '999': 'Otro' };

const namesByLocale: Partial<Record<string, LabelNames>> = {
  'en-US': { '001': 'Home', '002': 'Office', '999': 'Other' },
  'pt-BR': { '001': 'Casa', '002': 'Trabalho', '999': 'Outro' },
};

const icons: Partial<Record<string, IconName>> = { '001': 'home-small', '002': 'office-small' };

/** The names by label id; Spanish for every locale but "en-US" and "pt-BR". */
export const getAddressLabels = (locale: string): LabelNames =>
  namesByLocale[locale] ?? spanishNames;

export const getAddressLabelName = (locale: string, labelId?: string): string | undefined =>
  labelId ? getAddressLabels(locale)[labelId] : undefined;

export const getAddressLabelIcon = (labelId?: string): IconName | undefined =>
  labelId ? (icons[labelId] ?? 'other-address') : undefined;

/** The analytics attribute for a label, in English whatever the app's language. */
export const labelAttributes = (labelId?: string) => ({
  'Address Label':
    getAddressLabelName(localeStringForAnalytics, labelId) ?? DEFAULT_ADDRESS_LABEL_NAME,
});
