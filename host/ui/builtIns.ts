import '#runtime/builtIns';

/** The stand-in's data is plain. */
const copy = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(copy);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, copy(part)]));
};

// the pages run in engines without it, and then the stand-in around them should, too
window.structuredClone ??= copy as typeof structuredClone;
