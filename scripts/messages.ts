import { isStructurallySame } from '@formatjs/icu-messageformat-parser';
import {
  type Translations,
  keysFor,
  readMessages,
  readTranslations,
  translationsFile,
} from './messagesCatalogs.ts';
import { type Message, compileMessage } from './messagesPlugin.ts';
import { writeIfChanged } from './writeIfChanged.ts';

/**
 * Adds an empty entry for each text that lacks its translation, and says what is left to do.
 * With `--check` it writes nothing and fails when anything is left.
 */
const TRANSLATED = ['pt', 'es'] as const;

/** What keeps a language from being complete, one line each. */
export function findProblems(messages: Message[], translations: Translations): string[] {
  const unused = new Set(Object.keys(translations));
  const problems = messages.flatMap((message) => {
    const key = keysFor(message).find((candidate) => candidate in translations);
    if (key !== undefined) unused.delete(key);
    const translation = key === undefined ? '' : translations[key];
    if (!translation) return `no translation: "${message.text}"`;
    return differenceOf(message.text, translation) ?? [];
  });
  return [...problems, ...[...unused].map((key) => `no longer used: "${key}"`)];
}

function differenceOf(text: string, translation: string): string | undefined {
  try {
    const same = isStructurallySame(compileMessage(text), compileMessage(translation));
    return same.success ? undefined : `other arguments: "${translation}": ${same.error?.message}`;
  } catch (error) {
    return (error as Error).message;
  }
}

/** In order of their English texts, so that people who add at once seldom meet on a line. */
function withEmptyEntries(messages: Message[], translations: Translations): Translations {
  const missing = messages.filter(
    (message) => !keysFor(message).some((key) => key in translations),
  );
  const all = { ...Object.fromEntries(missing.map(({ text }) => [text, ''])), ...translations };
  return Object.fromEntries(Object.entries(all).sort(([a], [b]) => a.localeCompare(b, 'en')));
}

if (import.meta.main) {
  const isCheck = process.argv.includes('--check');
  const messages = readMessages();
  for (const language of TRANSLATED) {
    const file = translationsFile(language);
    if (!isCheck) {
      const complete = withEmptyEntries(messages, readTranslations(language));
      writeIfChanged(file, `${JSON.stringify(complete, null, 2)}\n`);
    }
    for (const problem of findProblems(messages, readTranslations(language))) {
      console.log(`${file}: ${problem}`);
      if (isCheck) process.exitCode = 1;
    }
  }
}
