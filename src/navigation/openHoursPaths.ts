/** Where "OpenHoursScreen" was opened from, as analytics names it. */
export const OpenHoursPaths = {
  UserScreen: 'User Profile',
  HomeScreen: 'For You',
  CartScreen: 'Cart',
} as const;
