import { hash } from 'node:crypto';
import { type PluginObj, types as t } from '@babel/core';
import { type MessageFormatElement, parse } from '@formatjs/icu-messageformat-parser';

export interface Message {
  id: string;
  text: string;
}

type Property = t.ObjectProperty | t.JSXAttribute;

/**
 * Gives every text its identifier and compiles its default, so that the app carries no parser of
 * message syntax. A text is any record or element with a `defaultMessage` written out in full.
 */
export default function messagesPlugin(): PluginObj {
  return {
    visitor: {
      // On entering, before other plugins turn elements into calls.
      Program(program, { filename }) {
        if (filename?.includes('/node_modules/')) return;
        visitMessages(program.node, ({ id, text }, owner) => {
          setProperty(owner, 'id', t.stringLiteral(id));
          setProperty(owner, 'defaultMessage', t.valueToNode(compileMessage(text)));
        });
      },
    },
  };
}

export function compileMessage(text: string): MessageFormatElement[] {
  try {
    return parse(text);
  } catch (error) {
    throw new Error(`"${text}" is not a message: ${(error as Error).message}`, { cause: error });
  }
}

export function visitMessages(
  root: t.Node,
  onMessage: (message: Message, owner: t.ObjectExpression | t.JSXOpeningElement) => void,
): void {
  t.traverseFast(root, (node) => {
    if (!t.isObjectExpression(node) && !t.isJSXOpeningElement(node)) return;
    const value = valueOf(findProperty(node, 'defaultMessage'));
    // A component that hands a text on has it by name; the text itself stands elsewhere.
    if (!value || t.isIdentifier(value) || t.isMemberExpression(value)) return;
    const text = literalText(value);
    if (text === undefined) {
      throw new Error(`Line ${value.loc?.start.line}: a defaultMessage must be one literal text`);
    }
    const id = literalText(valueOf(findProperty(node, 'id'))) ?? makeId(text);
    onMessage({ id, text }, node);
  });
}

const makeId = (text: string) => hash('sha512', text, 'base64').slice(0, 6);

function findProperty(
  owner: t.ObjectExpression | t.JSXOpeningElement,
  name: string,
): Property | undefined {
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

function setProperty(
  owner: t.ObjectExpression | t.JSXOpeningElement,
  name: string,
  value: t.Expression,
): void {
  const present = findProperty(owner, name);
  if (t.isObjectExpression(owner)) {
    if (present) present.value = value;
    else owner.properties.push(t.objectProperty(t.identifier(name), value));
  } else {
    const contained = t.jsxExpressionContainer(value);
    if (present) present.value = contained;
    else owner.attributes.push(t.jsxAttribute(t.jsxIdentifier(name), contained));
  }
}
