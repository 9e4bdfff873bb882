import { hash } from 'node:crypto';
import { types as t } from '@babel/core';
import { type MessageFormatElement, TYPE, parse } from '@formatjs/icu-messageformat-parser';

export interface Message {
  id: string;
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
  t.traverseFast(root, (node) => {
    if (t.isCallExpression(node) && isFormatMessage(node.callee)) {
      valuesOfCalls.set(node.arguments[0], node.arguments[1] ?? t.objectExpression([]));
    }
    if (!t.isObjectExpression(node) && !t.isJSXOpeningElement(node)) return;
    const value = valueOf(findProperty(node, 'defaultMessage'));
    // A variable is only a forwarded message; its literal is compiled where it is written.
    if (!value || t.isIdentifier(value) || t.isMemberExpression(value)) return;
    const line = `line ${value.loc?.start.line}`;
    const text = literalText(value);
    if (text === undefined) throw new Error(`${line}: a defaultMessage must be one literal text`);
    const given = namesIn(valuesOfCalls.get(node) ?? valueOf(findProperty(node, 'values')));
    const lacking = [...argumentsOf(compileMessage(text))].filter((name) => !given(name));
    if (lacking.length) throw new Error(`${line}: "${text}" is not given ${lacking.join(', ')}`);
    onMessage({ id: literalText(valueOf(findProperty(node, 'id'))) ?? makeId(text), text }, node);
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

const makeId = (text: string) => hash('sha512', text, 'base64').slice(0, 6);

const isFormatMessage = (callee: t.Node) =>
  t.isIdentifier(callee, { name: 'formatMessage' }) ||
  (t.isMemberExpression(callee) && t.isIdentifier(callee.property, { name: 'formatMessage' }));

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
