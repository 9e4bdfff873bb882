import { transformSync } from '@babel/core';
import { expect, it } from 'vitest';
import { findProblems } from '../messages.ts';
import messagesPlugin from './plugin.ts';

const build = (code: string) =>
  transformSync(code, {
    babelrc: false,
    configFile: false,
    compact: true,
    parserOpts: { plugins: ['typescript', 'jsx'] },
    plugins: [messagesPlugin],
  })?.code;

it('compiles messages in place and generates missing ids', () => {
  expect(build('const t=useText();t("It\'s {what}",{what});t("Clear @cart");')).toBe(
    `const t=useText();t({defaultMessage:[{type:0,value:"It's "},{type:1,value:"what"}],id:"FyqoWf"},{what});t({defaultMessage:[{type:0,value:"Clear"}],id:"Skad/8"});`,
  );
  expect(build('<Label defaultMessage="Fish &amp; more" />')).toBe(
    '<Label defaultMessage={[{type:0,value:"Fish & more"}]}id={"yrOh0j"}/>;',
  );
  const forwarded = 'formatMessage({id,defaultMessage});';
  expect(build(forwarded)).toBe(forwarded);
});

it.each([
  ['formatMessage({ defaultMessage: isNew ? "A" : "B" })', 'must be one literal text'],
  ['formatMessage({ defaultMessage: "{a" })', 'is not a message'],
  ['formatMessage({ defaultMessage: "{a} <b>{c}</b>" }, { a: 1 })', 'is not given b, c'],
  ['const t = useText(); t("{a}")', 'is not given a'],
])('refuses %s', (code, reason) => {
  expect(() => build(code)).toThrow(reason);
});

const messageOf = (key: string) => ({ id: '', key, text: key.replace(' @orders', '') });

it('reports missing, mismatched, invalid and unused translations', () => {
  const messages = [
    '{count, plural, one {1 unit} other {# units}}',
    'Hi <b>{name}</b>',
    'Scheduled',
    'Scheduled @orders',
    'New',
    'Update {appName}',
    'Points: {points}',
    '{points} {count, plural, one {point} other {points}}',
    '{count, plural, one {# day} other {# days}}',
  ].map(messageOf);
  const translations = {
    '{count, plural, one {1 unit} other {# units}}': '{count} un.',
    'Hi <b>{name}</b>': 'Oi, {name}',
    Scheduled: 'Agendado',
    'Scheduled @orders': 'Agendados',
    New: '',
    'Update {appName}': 'Atualizar',
    Old: 'Velho',
    'Points: {points}': 'Pontos: {points',
    '{points} {count, plural, one {point} other {points}}': 'Saldo: {points}',
    '{count, plural, one {# day} other {# days}}': 'dias',
  };
  expect(findProblems(messages, translations, 'pt')).toEqual([
    'other arguments than "Hi <b>{name}</b>": "Oi, {name}"',
    'no translation: "New"',
    expect.stringContaining('"Pontos: {points" is not a message'),
    'other arguments than "{count, plural, one {# day} other {# days}}": "dias"',
    'no longer used: "Old"',
  ]);
});

it('requires a "=0" plural form in Portuguese, but not in Spanish', () => {
  const text = '{count, plural, one {1 unit} other {# units}}';
  const problemsOf = (translation: string, language: 'es' | 'pt') =>
    findProblems([messageOf(text)], { [text]: translation }, language);
  const withoutZero = '{count, plural, one {1 item} other {# itens}}';
  expect(problemsOf(withoutZero, 'pt')).toEqual([`no form for "=0": "${withoutZero}"`]);
  expect(problemsOf(withoutZero, 'es')).toEqual([]);
  const complete = '{count, plural, =0 {# itens} one {1 item} other {# itens}}';
  expect(problemsOf(complete, 'pt')).toEqual([]);
});
