import { writeIfChanged } from './generate/writeIfChanged.ts';
import {
  type Translations,
  readMessages,
  readTranslations,
  translationsFile,
} from './messages/catalogs.ts';
import { type Message, argumentsOf, choosesWord, compileMessage } from './messages/syntax.ts';

/** Missing, invalid and unused translations of one language, one line each. */
export function findProblems(
  messages: Message[],
  translations: Translations,
  language: 'es' | 'pt',
): string[] {
  const unused = new Set(Object.keys(translations));
  const problems = messages.flatMap((message) => {
    unused.delete(message.key);
    const translation = translations[message.key];
    if (!translation) return `no translation: "${message.key}"`;
    return findFault(message.text, translation, language) ?? [];
  });
  return [...problems, ...[...unused].map((key) => `no longer used: "${key}"`)];
}

/** Arguments that a translation may omit. */
const OPTIONAL = new Set(['appName', 'br', 'newline']);

function findFault(text: string, translation: string, language: string): string | undefined {
  try {
    const english = compileMessage(text);
    const compiled = compileMessage(translation);
    const translated = argumentsOf(compiled);
    const needed = argumentsOf(english.filter((part) => !choosesWord(part)));
    const isSame =
      translated.isSubsetOf(argumentsOf(english)) && needed.isSubsetOf(translated.union(OPTIONAL));
    if (!isSame) return `other arguments than "${text}": "${translation}"`;
    // Portuguese uses the "one" form for zero too, so an empty list would read "1 item".
    const lacksZero = compiled.some((part) => 'options' in part && !('=0' in part.options));
    return language === 'pt' && lacksZero ? `no form for "=0": "${translation}"` : undefined;
  } catch (error) {
    return (error as Error).message;
  }
}

/** Sorted by English text, which keeps merge conflicts rare. */
function withEmptyEntries(messages: Message[], translations: Translations): Translations {
  const empty = Object.fromEntries(messages.map(({ key }) => [key, '']));
  const all = { ...empty, ...translations };
  return Object.fromEntries(Object.entries(all).sort(([a], [b]) => a.localeCompare(b, 'en')));
}

/**
 * Adds an empty entry for each untranslated text and prints the problems. With `--check` it writes
 * nothing and fails on any problem.
 */
if (import.meta.main) {
  const isCheck = process.argv.includes('--check');
  const { messages, problems } = readMessages();
  for (const language of ['pt', 'es'] as const) {
    const file = translationsFile(language);
    if (!isCheck) {
      const complete = withEmptyEntries(messages, readTranslations(language));
      writeIfChanged(file, `${JSON.stringify(complete, null, 2)}\n`);
    }
    const left = findProblems(messages, readTranslations(language), language);
    problems.push(...left.map((problem) => `${file}: ${problem}`));
  }
  for (const problem of problems) console.log(problem);
  if (isCheck && problems.length) process.exitCode = 1;
}
