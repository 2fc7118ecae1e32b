/*
 * Draws a template with the tags of the container screens, so that callers need to pass nothing
 * but the node.
 */
import { templateComponentDirectory } from './componentDirectory';
import type { TemplateNode } from './templateNodes';
import { TemplateRenderer } from './templateRenderer';

export const ContainerTemplate = ({ node }: { node: TemplateNode }) => (
  <TemplateRenderer node={node} componentDirectory={templateComponentDirectory} />
);
