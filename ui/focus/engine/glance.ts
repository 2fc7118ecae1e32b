/** How long players take to see what the focus has come to. Tests see it at once. */
export const glance = { ms: 300 };
