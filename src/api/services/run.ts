import type {
  ApolloClient,
  DefaultContext,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client';
import { graphqlClient } from '../client/graphqlClient';

function client(): ApolloClient {
  if (!graphqlClient) throw new Error('The GraphQL client does not exist yet');
  return graphqlClient;
}

/** Fails when the request or the server does. */
export const runQuery = async <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  options: { fetchPolicy?: 'network-only'; context?: DefaultContext } = {},
) => client().query({ query: document, variables, ...options });

/** Fails like a query, unless the error policy says "all". */
export const runMutation = async <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  options: { errorPolicy?: 'all' } = {},
) => client().mutate({ mutation: document, variables, ...options });
