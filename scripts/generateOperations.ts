import { globSync, readFileSync } from 'node:fs';
import { codegen } from '@graphql-codegen/core';
import * as typescriptOperations from '@graphql-codegen/typescript-operations';
import {
  type DefinitionNode,
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  buildASTSchema,
  concatAST,
  parse,
  print,
  visit,
} from 'graphql';
import { readTypeDefs } from '../server/graphql.ts';
import { writeIfChanged } from './writeIfChanged.ts';

export const OPERATIONS_FILE = 'src/api/operations.generated.ts';

/**
 * Types, documents and hooks for every `.graphql` file below `src`. The schema is the server's, so
 * a document that asks for a field that nobody answers fails here.
 */
export async function generateOperations(): Promise<void> {
  const clientSchema = globSync('src/**/*.graphqls').map((file) => readFileSync(file, 'utf8'));
  const schema = parse([...readTypeDefs(), ...clientSchema].join('\n'));
  const documents = globSync('src/**/*.graphql')
    .sort()
    .map((location) => ({ location, document: parse(readFileSync(location, 'utf8')) }));

  const types = documents.length
    ? await codegen({
        filename: OPERATIONS_FILE,
        schema,
        schemaAst: buildASTSchema(schema),
        documents,
        config: { useTypeImports: true, scalars: { JSON: 'unknown' } },
        plugins: [{ types: {} }],
        pluginMap: { types: typescriptOperations },
      })
    : '';
  writeIfChanged(
    OPERATIONS_FILE,
    `${types}\n${documentsAndHooks(documents.map((d) => d.document))}`,
  );
}

function documentsAndHooks(documents: DocumentNode[]): string {
  const all = concatAST(documents);
  const fragments = new Map(
    all.definitions
      .filter((node): node is FragmentDefinitionNode => node.kind === Kind.FRAGMENT_DEFINITION)
      .map((node) => [node.name.value, node]),
  );
  const operations = all.definitions.filter(
    (node): node is OperationDefinitionNode => node.kind === Kind.OPERATION_DEFINITION,
  );
  return [
    "import type { TypedDocumentNode } from '@apollo/client';",
    "import { useLazyQuery, useMutation, useQuery, useSuspenseQuery } from '@apollo/client/react';",
    ...[...fragments.values()].map(
      (node) => `const ${node.name.value}Definition = ${json(node)} as const;`,
    ),
    ...[...fragments.values()].map(
      (node) => `export const ${node.name.value}FragmentDoc = ${documentText(node, fragments)};`,
    ),
    ...operations.map((node) => operationText(node, fragments)),
    '',
  ].join('\n');
}

function operationText(
  node: OperationDefinitionNode,
  fragments: Map<string, FragmentDefinitionNode>,
): string {
  const name = pascalCase(node.name?.value ?? '');
  const kind = node.operation === 'query' ? 'Query' : 'Mutation';
  const typed = `TypedDocumentNode<${name}${kind}, ${name}${kind}Variables>`;
  const document = `export const ${name}Document = ${documentText(node, fragments)} as unknown as ${typed};`;
  const hook = (suffix: string, call: string, types: string) =>
    `export const use${name}${suffix} = (options?: ${call}.Options<${types}>) =>\n  ${call}(${name}Document, options as never);`;
  const variables = `${name}${kind}Variables`;
  const both = `${name}${kind}, ${variables}`;
  return kind === 'Mutation'
    ? [document, hook('Mutation', 'useMutation', both)].join('\n')
    : [
        document,
        hook('Query', 'useQuery', both),
        hook('LazyQuery', 'useLazyQuery', both),
        hook('SuspenseQuery', 'useSuspenseQuery', variables),
      ].join('\n');
}

/** A document with every fragment that it needs, each written once in the file. */
function documentText(
  node: DefinitionNode,
  fragments: Map<string, FragmentDefinitionNode>,
): string {
  const needed = new Set<string>();
  const collect = (part: DefinitionNode) =>
    visit(part, {
      FragmentSpread({ name }) {
        const fragment = fragments.get(name.value);
        if (!fragment) throw new Error(`Fragment ${name.value} is used but not defined`);
        if (needed.has(name.value)) return;
        needed.add(name.value);
        collect(fragment);
      },
    });
  collect(node);
  const own = node.kind === Kind.FRAGMENT_DEFINITION ? `${node.name.value}Definition` : json(node);
  const rest = [...needed].map((name) => `${name}Definition`);
  return `{ kind: 'Document', definitions: [${[own, ...rest].join(', ')}] }`;
}

/** The node as `parse` gives it, without the places in the file. */
function json(node: DefinitionNode): string {
  const [definition] = parse(print(node), { noLocation: true }).definitions;
  return JSON.stringify(definition);
}

const pascalCase = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);
