/** Paths of the app's areas. Pages navigate by these names, never by a path written by hand. */
export const RouteConstants = {
  LOGIN: 'login',
  MAINTENANCE: 'maintenance',
  HOME: 'home',
} as const;
