/** A `shippingAddress` argument inside the area of each city's hubs, as GraphQL source. */
export const shippingAddresses = {
  BR: '{ address1: "Rua Oscar Freire, 900", latitude: "-23.5629", longitude: "-46.669" }',
  MX: '{ address1: "Calle Orizaba 87", latitude: "19.418", longitude: "-99.16" }',
};
