/** The address as a css url( ) that no character of the address can end early. */
export function cssUrl(address: string): string {
  const escaped = address.replace(/[\p{Cc}()'"\\\s]/gu, (character) =>
    // a line break cannot follow a backslash, so control characters go by their number
    /\p{Cc}/u.test(character) ? `\\${character.codePointAt(0)?.toString(16)} ` : `\\${character}`,
  );
  return `url(${escaped})`;
}
