/*
 * Connects the tag names in templates with the components that draw them. Components that can take
 * their attributes as they stand are listed directly; the others get a small wrapper here, which
 * first turns path references into facets, commands or a new meaning of "$".
 */
import { Flex } from '../panel/flex';
import { Panel } from '../panel/panel';
import { ContainerItem } from '../slots/containerItem';
import { ContainerItemTemplate } from './containerItemTemplate';
import type { PathReference } from './templateNodes';
import type { ComponentDirectory } from './templateRenderer';
import {
  TemplateContext,
  type TemplateContextProps,
  TemplateList,
  useTemplateCommand,
  useTemplateValue,
} from './templateValues';

/**
 * Plain text such as "Inventory" becomes a facet too, so Panel.Text needn't tell it from a path.
 */
const PanelTextTemplate = ({ text }: { text: unknown }) => <Panel.Text text={useTemplateValue(text)} />;

/**
 * Without `onClick` the button gets a function that does nothing.
 */
const CloseButtonTemplate = ({ onClick }: { onClick?: PathReference }) => (
  <Panel.CloseButton onClick={useTemplateCommand(onClick)} />
);

/**
 * The context has to be the outer one, because the list reads "$.length" and "$[0]" relative to
 * the path set there.
 */
const ContextListTemplate = ({ data, children }: TemplateContextProps) => (
  <TemplateContext data={data}>
    <TemplateList>{children}</TemplateList>
  </TemplateContext>
);

/** The tags of the container screens. */
export const templateComponentDirectory: ComponentDirectory = {
  ContainerItem: ContainerItemTemplate,
  'ContainerItem.FixedGridLayout': ContainerItem.FixedGridLayout,
  'ContainerItem.DropOutArea': ContainerItem.DropOutArea,
  'ContainerItem.Cursor': ContainerItem.Cursor,
  Flex,
  Panel,
  'Panel.Text': PanelTextTemplate,
  'Panel.Spacing': Panel.Spacing,
  'Panel.Decoration': Panel.Decoration,
  'Panel.VisualEffects': Panel.VisualEffects,
  'Panel.CloseButton': CloseButtonTemplate,
  Context: TemplateContext,
  'Context.List': ContextListTemplate,
};
