import { globSync, readFileSync } from 'node:fs';
import { parseSync } from '@babel/core';
import { writeIfChanged } from '../generate/writeIfChanged.ts';
import { type Message, compileMessage, visitMessages } from './syntax.ts';

/** English texts are in the code; `en.json` holds only overrides. */
const LANGUAGES = ['en', 'es', 'pt'] as const;
type Language = (typeof LANGUAGES)[number];

/** Translations by English text. Where one text needs two, "text @context" tells them apart. */
export type Translations = Partial<Record<string, string>>;

/** Whether a file is worth parsing. */
export const HAS_MESSAGES = /defaultMessage|useText/;

const CATALOGS_FILE = 'src/i18n/catalogs.generated.ts';

export const translationsFile = (language: Language) => `src/i18n/messages/${language}.json`;

export const readTranslations = (language: Language): Translations =>
  JSON.parse(readFileSync(translationsFile(language), 'utf8'));

/** All valid messages of the app, sorted by id, and an error for each invalid one. */
export function readMessages(): { messages: Message[]; problems: string[] } {
  const found = new Map<string, Message>();
  const problems: string[] = [];
  const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.generated.ts'] });
  for (const file of files.sort()) {
    const code = readFileSync(file, 'utf8');
    if (!HAS_MESSAGES.test(code)) continue;
    try {
      visitMessages(parseFile(file, code), (message) => {
        const { key } = found.get(message.id) ?? message;
        if (key === message.key) found.set(message.id, message);
        else problems.push(`"${message.key}" has the id of "${key}": ${message.id}`);
      });
    } catch (error) {
      problems.push(`${file}: ${(error as Error).message}`);
    }
  }
  return { messages: [...found.values()].sort((a, b) => (a.id < b.id ? -1 : 1)), problems };
}

function parseFile(filename: string, code: string) {
  const file = parseSync(code, {
    filename,
    babelrc: false,
    configFile: false,
    parserOpts: { plugins: filename.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
  });
  if (!file) throw new Error('nothing to read');
  return file;
}

/** Writes the compiled translations, keyed by message id. */
export function generateCatalogs(): void {
  const { messages } = readMessages();
  const catalogs = LANGUAGES.map((language) => {
    const translations = readTranslations(language);
    const entries = messages.flatMap((message) => {
      const translation = translations[message.key];
      if (!translation) return [];
      return `${JSON.stringify(message.id)}: ${JSON.stringify(compileMessage(translation))},`;
    });
    return [`${language}: () => ({`, ...entries, '}),'].join('\n');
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
