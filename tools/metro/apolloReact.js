/** What the app uses of the GraphQL client's hooks. The bundler would take all of them from the package's index. */
export { ApolloProvider } from '../../node_modules/@apollo/client/react/context/ApolloProvider.js';
export { useApolloClient } from '../../node_modules/@apollo/client/react/hooks/useApolloClient.js';
export { useFragment } from '../../node_modules/@apollo/client/react/hooks/useFragment.js';
export { useLazyQuery } from '../../node_modules/@apollo/client/react/hooks/useLazyQuery.js';
export { useMutation } from '../../node_modules/@apollo/client/react/hooks/useMutation.js';
export { useQuery } from '../../node_modules/@apollo/client/react/hooks/useQuery.js';
