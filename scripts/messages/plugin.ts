import { type PluginObj, types as t } from '@babel/core';
import { type Owner, compileMessage, findProperty, visitMessages } from './syntax.ts';

/**
 * Babel plugin: adds each message's id and precompiles its `defaultMessage`, so that the bundle
 * needs no ICU parser.
 */
export default function messagesPlugin(): PluginObj {
  return {
    visitor: {
      // Runs on enter, before other plugins compile JSX to calls.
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

function setProperty(owner: Owner, name: string, value: t.Expression): void {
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
