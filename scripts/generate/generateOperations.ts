import { globSync, readFileSync } from 'node:fs';
import { codegen } from '@graphql-codegen/core';
import * as typescript from '@graphql-codegen/typescript';
import * as typescriptOperations from '@graphql-codegen/typescript-operations';
import { convertFactory } from '@graphql-codegen/visitor-plugin-common';
import {
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  OperationTypeNode,
  buildASTSchema,
  parse,
  visit,
} from 'graphql';
import { readTypeDefs } from '../../server/schema/readTypeDefs.ts';
import { writeIfChanged } from './writeIfChanged.ts';

const OPERATIONS_FILE = 'src/api/operations.generated.ts';
/** In the first folder that uses them: `state` may not import `api`. */
const ENUMS_FILE = 'src/state/schemaEnums.generated.ts';

/** The types of the schema's own scalars. */
export const scalars = {
  JSON: 'unknown',
  TimeZone: 'string',
  Decimal: 'string | number',
  DiscountTiers: 'Record<string, number>',
};

/** Names as the generated types have them: "initTransactionPOS" becomes "InitTransactionPos". */
const typeName = convertFactory({});

/**
 * Generates the schema's enumerations, and types, documents and hooks for every `.graphql` file in
 * `src`. Documents are validated against the server's schema, so an unknown field fails here.
 */
export async function generateOperations(): Promise<void> {
  const clientSchema = globSync('src/**/*.graphqls').map((file) => readFileSync(file, 'utf8'));
  const schema = parse([...readTypeDefs(), ...clientSchema].join('\n'));
  const documents = globSync('src/**/*.graphql')
    .sort()
    .map((location) => ({
      location,
      document: parse(readFileSync(location, 'utf8'), { noLocation: true }),
    }));
  const enums = await codegen({
    filename: ENUMS_FILE,
    schema,
    documents: [],
    // Members are named as in `{ PayAtDoor: 'PAY_AT_DOOR' }`.
    config: {
      onlyEnums: true,
      enumsAsConst: true,
      namingConvention: { transformUnderscore: true },
    },
    plugins: [{ enums: {} }],
    pluginMap: { enums: typescript },
  });
  writeIfChanged(ENUMS_FILE, enums);
  const types = await codegen({
    filename: OPERATIONS_FILE,
    schema,
    schemaAst: buildASTSchema(schema),
    documents,
    config: { useTypeImports: true, scalars },
    plugins: [{ types: {} }],
    pluginMap: { types: typescriptOperations },
  });
  writeIfChanged(
    OPERATIONS_FILE,
    `${types}\n${documentsAndHooks(documents.map(({ document }) => document))}`,
  );
}

type Definition = OperationDefinitionNode | FragmentDefinitionNode;
type Fragments = Map<string, FragmentDefinitionNode>;

const isQuery = ({ operation }: OperationDefinitionNode) => operation === OperationTypeNode.QUERY;

function documentsAndHooks(documents: DocumentNode[]): string {
  const definitions = documents.flatMap((document) => document.definitions);
  const fragments: Fragments = new Map(
    definitions
      .filter((node) => node.kind === Kind.FRAGMENT_DEFINITION)
      .map((node) => [node.name.value, node]),
  );
  const operations = definitions.filter((node) => node.kind === Kind.OPERATION_DEFINITION);
  const names = {
    Query: namesOf(operations.filter(isQuery)),
    Mutation: namesOf(operations.filter((node) => !isQuery(node))),
    Fragment: namesOf([...fragments.values()]),
  };
  return [
    "import type { DocumentNode, TypedDocumentNode } from '@apollo/client';",
    "import { type QueryHookOptions, useQuery } from './client/useQuery';",
    ...[...fragments].map(([name, node]) => `const ${name}Definition = ${json(node)};`),
    ...[...fragments].map(
      ([name, node]) =>
        `export const ${typeName(name)}FragmentDoc = ${documentText(node, fragments)} as unknown as DocumentNode;`,
    ),
    ...operations.flatMap((node) => operationText(node, fragments)),
    `export const namedOperations = ${JSON.stringify(names)} as const;`,
    '',
  ].join('\n');
}

/** Each name as its own value. */
const namesOf = (nodes: Definition[]) =>
  Object.fromEntries(nodes.map(({ name }) => [name?.value, name?.value]));

function operationText(node: OperationDefinitionNode, fragments: Fragments): string[] {
  const name = typeName(node.name?.value ?? '');
  const data = `${name}${isQuery(node) ? 'Query' : 'Mutation'}`;
  const types = `<${data}, ${data}Variables>`;
  // A query that needs variables cannot be run without options.
  const needsVariables = node.variableDefinitions?.some(
    ({ type, defaultValue }) => type.kind === Kind.NON_NULL_TYPE && !defaultValue,
  );
  const mark = needsVariables ? ':' : '?:';
  return [
    `export const ${name}Document = ${documentText(node, fragments)} as unknown as TypedDocumentNode${types};`,
    ...(isQuery(node)
      ? [
          `export const use${name}Query = (options${mark} QueryHookOptions${types}) => useQuery(${name}Document, options);`,
        ]
      : []),
  ];
}

/** A document with every fragment that it needs, each written once in the file. */
function documentText(node: Definition, fragments: Fragments): string {
  const needed = new Set<string>();
  const collect = (part: Definition) =>
    visit(part, {
      FragmentSpread({ name: { value } }) {
        const fragment = fragments.get(value);
        if (!fragment) throw new Error(`Fragment ${value} is used but not defined`);
        if (needed.has(value)) return;
        needed.add(value);
        collect(fragment);
      },
    });
  collect(node);
  const own = node.kind === Kind.FRAGMENT_DEFINITION ? `${node.name.value}Definition` : json(node);
  const rest = [...needed].map((name) => `${name}Definition`);
  return `{ kind: 'Document', definitions: [${[own, ...rest].join(', ')}] }`;
}

/** Serializes a node without its empty arrays, which would be much of its size. */
const json = (node: Definition) =>
  JSON.stringify(node, (_key, value: unknown) =>
    Array.isArray(value) && value.length === 0 ? undefined : value,
  );
