import {
  ROUTE_FORGOTTEN_PASSWORD,
  ROUTE_MIGRATION_SIGN_IN,
  ROUTE_RESET_PASSWORD,
  ROUTE_SIGN_IN_EMAIL,
  ROUTE_SIGN_IN_PASSWORD,
  ROUTE_SIGN_UP,
  ROUTE_WELCOME,
} from './startNames';

const INSECURE_ROUTES: readonly string[] = [
  ROUTE_WELCOME,
  ROUTE_MIGRATION_SIGN_IN,
  ROUTE_SIGN_IN_EMAIL,
  ROUTE_SIGN_IN_PASSWORD,
  ROUTE_FORGOTTEN_PASSWORD,
  ROUTE_RESET_PASSWORD,
  ROUTE_SIGN_UP,
];

/** Whether a screen belongs to those that nobody needs to be signed in for. */
export const isInsecureStackRoute = (name: string | undefined): boolean => INSECURE_ROUTES.includes(name ?? '');
