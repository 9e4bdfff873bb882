/** Only what the rule reads. */
interface Node {
  type: string;
  parent?: Node;
  id?: { name?: string } | null;
  async?: boolean;
  callee?: Node;
  property?: { name?: string };
}

interface Identifier extends Node {
  name: string;
}

interface RuleContext {
  report: (problem: { node: Node; message: string }) => void;
}

const functionTypes = new Set([
  'FunctionDeclaration',
  'FunctionExpression',
  'ArrowFunctionExpression',
]);

/** The name of a function, also when it is passed to a wrapper such as `memo`. */
function nameOf(node: Node): string {
  if (node.id?.name) return node.id.name;
  const { parent } = node;
  if (parent?.type === 'CallExpression') return nameOf(parent);
  return (parent?.type === 'VariableDeclarator' && parent.id?.name) || '';
}

function isInComponentOrHook(node: Node): boolean {
  for (let at = node.parent; at; at = at.parent) {
    if (functionTypes.has(at.type) && /^(use)?[A-Z]/.test(nameOf(at))) return true;
  }
  return false;
}

const steps = new Set(['then', 'catch', 'finally']);

/** What follows a response in a component may run when its screen or customer has gone. */
const noStepAfterResponse = {
  create(context: RuleContext) {
    const check = (node: Node) => {
      if (!isInComponentOrHook(node)) return;
      const message = 'Use useRequest: its next step runs only while the customer is here.';
      context.report({ node, message });
    };
    return {
      AwaitExpression: check,
      CallExpression: (node: Node) => {
        if (steps.has(node.callee?.property?.name ?? '')) check(node);
      },
    };
  },
};

/** The function around the node that a file exports, also when it is passed to `createSelector`. */
function isExported(node: Node): boolean {
  const { parent } = node;
  if (parent?.type === 'CallExpression' || parent?.type.startsWith('Variable')) {
    return isExported(parent);
  }
  return parent?.type === 'ExportNamedDeclaration';
}

/** The React Compiler keeps what such a function has returned, in the language of before. */
const noCurrentIntlInRender = {
  create(context: RuleContext) {
    return {
      Identifier(node: Identifier) {
        if (node.name !== 'currentIntl') return;
        let around = node.parent;
        while (around && !functionTypes.has(around.type)) around = around.parent;
        if (!around || around.async) return;
        if (!isExported(around) && !/^(use)?[A-Z]/.test(nameOf(around))) return;
        const message = 'A component may call this function, so let it take `intl`.';
        context.report({ node, message });
      },
    };
  },
};

export default {
  meta: { name: 'app' },
  rules: {
    'no-step-after-response': noStepAfterResponse,
    'no-current-intl-in-render': noCurrentIntlInRender,
  },
};
