import { path } from '#router/routePatterns';

interface SignInOptions {
  /** Where the game leads after the sign-in. */
  redirectTo?: string | null;
  replacePreviousRouteAfterSignIn?: boolean;
}

/** The path at which the game takes over to sign the player in; `source` names the place that asks. */
export function signInPath(
  source: string,
  { redirectTo, replacePreviousRouteAfterSignIn = false }: SignInOptions = {},
): string {
  const target = redirectTo ? `&redirectTo=${encodeURIComponent(redirectTo)}` : '';
  const mark = replacePreviousRouteAfterSignIn ? '&replacePreviousRouteAfterSignIn' : '';
  return path`/sign-in?signInSource=${source}` + target + mark;
}
