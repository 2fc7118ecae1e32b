import type { RouteMatch, RouteParams } from '#runtime/services/routing';

type RouteMatcher = (pathname: string) => RouteMatch | false;

/** A parameter, with the slash before it, for an absent one takes that along. */
const PARAMETER = '(/?):([a-zA-Z0-9]+)(\\??)';

const compiled = new Map<string, RouteMatcher>();

/**
 * Patterns hold parameters such as ":id" or, where the value may be missing, ":id?"; everything else stands
 * for itself. The whole path must match, but for one slash at its end. Values come as written, not decoded.
 */
export function compileRoutePattern(pattern: string): RouteMatcher {
  const known = compiled.get(pattern);
  if (known) return known;
  const names: string[] = [];
  const source = pattern.replace(
    new RegExp(`${PARAMETER}|[^a-zA-Z0-9]`, 'g'),
    (literal, slash?: string, name?: string, optional?: string) => {
      if (name === undefined) return `\\${literal}`;
      names.push(name);
      return `(?:${slash}([^/]+?))${optional}`;
    },
  );
  const expression = new RegExp(`^${source}$`);
  const matcher: RouteMatcher = (pathname) => {
    const values = expression.exec(pathname.replace(/(.)\/$/, '$1'));
    if (!values) return false;
    const params = names.flatMap((name, index) => {
      const value = values[index + 1];
      return value === undefined ? [] : [[name, value]];
    });
    return { params: Object.fromEntries(params) };
  };
  compiled.set(pattern, matcher);
  return matcher;
}

/** Puts the values into the pattern's parameters, as they are; a missing one goes with its slash. */
export const fillRoutePattern = (pattern: string, params: RouteParams): string =>
  pattern.replace(new RegExp(PARAMETER, 'g'), (_parameter, slash: string, name: string) => {
    const value = params[name];
    return value === undefined ? '' : slash + value;
  });

/**
 * Tag for paths with values from players and servers in them: path`/profile/${name}?tab=${tab}`. Escapes
 * only what would end a value, so that ordinary ids stay as they are.
 */
export const path = (literals: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  literals.reduce((before, literal, index) => {
    const special = before.includes('?') ? /[/?#%&+]/g : /[/?#%]/g;
    return before + String(values[index - 1]).replace(special, encodeURIComponent) + literal;
  });

/** Reads a value that `path` wrote; text that was never escaped comes back as it is. */
export function decodePathValue(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
