import { globSync, readFileSync } from 'node:fs';
import { parseSync } from '@babel/core';
import { type Message, compileMessage, visitMessages } from './messagesPlugin.ts';
import { writeIfChanged } from './writeIfChanged.ts';

/** English stands at the call sites; its file holds only what other languages read differently. */
export const LANGUAGES = ['en', 'es', 'pt'] as const;
export type Language = (typeof LANGUAGES)[number];

/** Translations by English text. Where one text needs two, "text @identifier" holds the second. */
export type Translations = Record<string, string>;

const CATALOGS_FILE = 'src/i18n/catalogs.generated.ts';

export const translationsFile = (language: Language) => `src/i18n/messages/${language}.json`;

export const readTranslations = (language: Language): Translations =>
  JSON.parse(readFileSync(translationsFile(language), 'utf8'));

export const keysFor = ({ id, text }: Message) => [`${text} @${id}`, text];

/** Every text of the app, by identifier. */
export function readMessages(): Message[] {
  const found = new Map<string, Message>();
  const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.generated.ts'] });
  for (const file of files) {
    const code = readFileSync(file, 'utf8');
    if (!code.includes('defaultMessage')) continue;
    try {
      visitMessages(parseFile(code, file), (message) => {
        const known = found.get(message.id);
        if (known && known.text !== message.text) {
          throw new Error(`${message.id} is both "${known.text}" and "${message.text}"`);
        }
        found.set(message.id, message);
      });
    } catch (error) {
      throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
    }
  }
  return [...found.values()].sort((a, b) => (a.id < b.id ? -1 : 1));
}

function parseFile(code: string, filename: string) {
  const plugins = filename.endsWith('x')
    ? (['typescript', 'jsx'] as const)
    : ['typescript' as const];
  const file = parseSync(code, {
    filename,
    babelrc: false,
    configFile: false,
    parserOpts: { plugins: [...plugins] },
  });
  if (!file) throw new Error('nothing to read');
  return file;
}

/** The translations, compiled, under the identifiers that the call sites carry. */
export function generateCatalogs(): void {
  const messages = readMessages();
  const catalogs = LANGUAGES.map((language) => {
    const translations = readTranslations(language);
    const entries = messages.flatMap((message) => {
      const translation = keysFor(message)
        .map((key) => translations[key])
        .find(Boolean);
      if (!translation) return [];
      return `${JSON.stringify(message.id)}: ${JSON.stringify(compileMessage(translation))},`;
    });
    return [`  ${language}: () => ({`, ...entries, '  }),'].join('\n');
  });
  writeIfChanged(
    CATALOGS_FILE,
    `import type { MessageFormatElement } from 'react-intl';

export type MessageCatalog = Record<string, MessageFormatElement[]>;

export const catalogs: Record<'${LANGUAGES.join("' | '")}', () => MessageCatalog> = {
${catalogs.join('\n')}
};
`,
  );
}
