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

/** For a query about a customer whom the store does not have yet; any other gets its token itself. */
export const sentWith = (token: string | undefined) =>
  token ? { context: { headers: { authorization: token } } } : {};

/** Rejects on a network failure or a GraphQL error, unless `errorPolicy` is "all". */
export const runQuery = async <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  options: { fetchPolicy?: 'network-only'; errorPolicy?: 'all'; context?: DefaultContext } = {},
) => client().query({ query: document, variables, ...options });

/** Rejects like `runQuery`. */
export const runMutation = async <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  options: Pick<
    ApolloClient.MutateOptions<Data, Variables>,
    'context' | 'errorPolicy' | 'optimisticResponse' | 'update'
  > = {},
) => client().mutate({ mutation: document, variables, ...options });
