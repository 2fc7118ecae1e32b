/** English texts by translation key; `%s` or `%1$s` takes a parameter. A missing key shows itself. */
export const texts: Readonly<Record<string, string>> = {};
