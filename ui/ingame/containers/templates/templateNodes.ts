/** Names a value by its place in the game's data. */
export type PathReference =
  | { readonly $path: string }
  /** Begins with "$", which stands for the place that the tags around it have chosen. */
  | { readonly $relativePath: string };

export type TemplateAttributes = Readonly<Record<string, unknown>>;

interface TextNode {
  readonly text: unknown;
}
interface TagNode {
  readonly tag: string;
  readonly attribs?: TemplateAttributes;
  readonly children?: readonly TemplateNode[];
}
interface ChildrenNode {
  readonly children: readonly TemplateNode[];
}

/** A screen as plain data: a text, a tag, or several nodes. */
export type TemplateNode = TextNode | TagNode | ChildrenNode;

const has = <K extends string>(value: unknown, key: K): value is Record<K, unknown> =>
  typeof value === 'object' && value !== null && (value as Record<string, unknown>)[key] != null;

export const isTextNode = (value: unknown): value is TextNode => has(value, 'text');
export const isTagNode = (value: unknown): value is TagNode => has(value, 'tag');
export const isTemplateNode = (value: unknown): value is TemplateNode =>
  isTextNode(value) || isTagNode(value) || has(value, 'children');

export const isPathReference = (value: unknown): value is PathReference =>
  has(value, '$path') || has(value, '$relativePath');
