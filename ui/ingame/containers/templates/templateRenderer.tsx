import type { ComponentType, PropsWithChildren, ReactNode } from 'react';
import { ErrorBoundaryCatcher } from '#router/errorBoundary';
import {
  isTagNode,
  isTemplateNode,
  isTextNode,
  type TemplateAttributes,
  type TemplateNode,
} from './templateNodes';

// biome-ignore lint/suspicious/noExplicitAny: each tag has attributes of its own
export type ComponentDirectory = Readonly<Record<string, ComponentType<any>>>;

/** For whoever looks for the tag that failed in the component tree. */
interface TemplateErrorBoundaryProps extends PropsWithChildren {
  tag: string;
  attribs: TemplateAttributes;
}

const doNothing = () => {};

/** A tag that throws draws nothing from then on; the others stay. */
export const TemplateErrorBoundary = ({ children }: TemplateErrorBoundaryProps) => (
  <ErrorBoundaryCatcher onError={doNothing}>{children}</ErrorBoundaryCatcher>
);

interface TemplateRendererProps {
  node: TemplateNode;
  componentDirectory: ComponentDirectory;
}

/** Turns a template into components, each tag into the one that the directory has for it. */
export function TemplateRenderer({ node, componentDirectory }: TemplateRendererProps): ReactNode {
  if (isTextNode(node)) return String(node.text);
  const renderNode = (child: TemplateNode, key: string | number) => (
    <TemplateRenderer key={key} node={child} componentDirectory={componentDirectory} />
  );
  const children = node.children?.map(renderNode);
  if (!isTagNode(node)) return children;
  const Tag = componentDirectory[node.tag];
  if (!Tag) return null;
  const { attribs = {} } = node;
  const properties = Object.entries(attribs).map(([name, value]) => [
    name,
    isTemplateNode(value) ? renderNode(value, name) : value,
  ]);
  return (
    <TemplateErrorBoundary tag={node.tag} attribs={attribs}>
      <Tag {...Object.fromEntries(properties)}>{children}</Tag>
    </TemplateErrorBoundary>
  );
}
