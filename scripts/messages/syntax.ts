import { hash } from 'node:crypto';
import { types as t } from '@babel/core';
import { type MessageFormatElement, TYPE, parse } from '@formatjs/icu-messageformat-parser';
import idsByText from '../../src/i18n/messages/codes.json' with { type: 'json' };

export interface Message {
  id: string;
  /** As written in the code, and in the files of translations. */
  key: string;
  /** Without the context that tells two equal texts apart: "Clear @cart" is "Clear". */
  text: string;
}

/** An object literal or JSX element with a `defaultMessage`. */
export type Owner = t.ObjectExpression | t.JSXOpeningElement;
type Property = t.ObjectProperty | t.JSXAttribute;

export function visitMessages(
  root: t.Node,
  onMessage: (message: Message, owner: Owner) => void,
): void {
  const valuesOfCalls = new Map<t.Node | undefined, t.Node | undefined>();
  const textFunctions = new Set(['formatMessage']);
  t.traverseFast(root, (node) => {
    if (t.isVariableDeclarator(node) && isUseText(node.init) && t.isIdentifier(node.id)) {
      textFunctions.add(node.id.name);
    }
    if (t.isCallExpression(node) && textFunctions.has(calledName(node.callee))) {
      const [text, values = t.objectExpression([])] = node.arguments;
      if (t.isStringLiteral(text) || t.isTemplateLiteral(text)) {
        const property = t.objectProperty(t.identifier('defaultMessage'), text);
        node.arguments[0] = { ...t.objectExpression([property]), loc: text.loc };
      }
      valuesOfCalls.set(node.arguments[0], values);
    }
    if (!t.isObjectExpression(node) && !t.isJSXOpeningElement(node)) return;
    const value = valueOf(findProperty(node, 'defaultMessage'));
    // A variable is only a forwarded message; its literal is compiled where it is written.
    if (!value || t.isIdentifier(value) || t.isMemberExpression(value)) return;
    const line = `line ${value.loc?.start.line}`;
    const key = literalText(value);
    if (key === undefined) throw new Error(`${line}: a defaultMessage must be one literal text`);
    const text = key.replace(CONTEXT, '');
    const given = namesIn(valuesOfCalls.get(node) ?? valueOf(findProperty(node, 'values')));
    const lacking = [...argumentsOf(compileMessage(text))].filter((name) => !given(name));
    if (lacking.length) throw new Error(`${line}: "${text}" is not given ${lacking.join(', ')}`);
    onMessage({ id: codes[key] ?? hash('sha512', key, 'base64').slice(0, 6), key, text }, node);
  });
}

export function compileMessage(text: string): MessageFormatElement[] {
  try {
    return parse(text);
  } catch (error) {
    throw new Error(`"${text}" is not a message: ${(error as Error).message}`, { cause: error });
  }
}

/** The names of all arguments and tags of a text. */
export function argumentsOf(elements: MessageFormatElement[]): Set<string> {
  const names = elements.flatMap((element) => {
    if (element.type === TYPE.literal || element.type === TYPE.pound) return [];
    const parts =
      element.type === TYPE.tag
        ? [element.children]
        : 'options' in element
          ? Object.values(element.options).map((option) => option.value)
          : [];
    return [element.value, ...parts.flatMap((part) => [...argumentsOf(part)])];
  });
  return new Set(names);
}

/**
 * Whether a part only puts a word into the plural, as "{count, plural, one {point} other {points}}"
 * does. A translation can do without it.
 */
export const choosesWord = (part: MessageFormatElement): boolean =>
  part.type === TYPE.plural &&
  Object.values(part.options).every(({ value }) =>
    value.every(({ type }) => type === TYPE.literal),
  );

/** The ids that some texts have in the catalogs. All others get a hash. */
const codes: Partial<Record<string, string>> = idsByText;

const CONTEXT = / @\w+$/;

const isUseText = (node: t.Node | null | undefined) =>
  t.isCallExpression(node) && t.isIdentifier(node.callee, { name: 'useText' });

function calledName(callee: t.Node): string {
  const name = t.isMemberExpression(callee) ? callee.property : callee;
  return t.isIdentifier(name) ? name.name : '';
}

/** Tells whether `values` has a key; true for every key if that is not known statically. */
function namesIn(values: t.Node | null | undefined): (name: string) => boolean {
  if (!t.isObjectExpression(values) || values.properties.some((part) => t.isSpreadElement(part))) {
    return () => true;
  }
  return (name) =>
    values.properties.some(
      (part) => !t.isSpreadElement(part) && t.isIdentifier(part.key, { name }),
    );
}

export function findProperty(owner: Owner, name: string): Property | undefined {
  const properties: t.Node[] = t.isObjectExpression(owner) ? owner.properties : owner.attributes;
  return properties.find(
    (property): property is Property =>
      (t.isObjectProperty(property) && t.isIdentifier(property.key, { name })) ||
      (t.isJSXAttribute(property) && t.isJSXIdentifier(property.name, { name })),
  );
}

function valueOf(property: Property | undefined): t.Node | null | undefined {
  const value = property?.value;
  return t.isJSXExpressionContainer(value) ? value.expression : value;
}

function literalText(value: t.Node | null | undefined): string | undefined {
  if (t.isStringLiteral(value)) return value.value;
  if (t.isTemplateLiteral(value) && !value.expressions.length) {
    return value.quasis[0]?.value.cooked ?? undefined;
  }
  return undefined;
}
