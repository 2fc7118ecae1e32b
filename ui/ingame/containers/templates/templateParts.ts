import type { PathReference, TemplateNode } from './templateNodes';

export const at = ($relativePath: string): PathReference => ({ $relativePath });

export const spacing: TemplateNode = { tag: 'Panel.Spacing' };
export const panelText = (text: string | PathReference): TemplateNode => ({
  tag: 'Panel.Text',
  attribs: { text },
});
export const closeButton: TemplateNode = {
  tag: 'Panel.CloseButton',
  attribs: { onClick: at('$.closeCommand') },
};

/** All slots of a container, nine in a row. */
export const slotsOf = (list: string): TemplateNode => ({
  tag: 'ContainerItem.FixedGridLayout',
  children: [
    {
      tag: 'Context.List',
      attribs: { data: at(list) },
      children: [{ tag: 'ContainerItem', attribs: { item: at('$') } }],
    },
  ],
});

/** What the player carries stands at the bottom of every screen. */
export const carriedSlots: readonly TemplateNode[] = [
  spacing,
  slotsOf('$.items.inventoryContainer'),
  spacing,
  slotsOf('$.items.hotbarContainer'),
];

/** A whole screen: panels over the backdrop, with paths into the open container. */
export const containerScreen = (...panels: readonly TemplateNode[]): TemplateNode => ({
  tag: 'ContainerItem.DropOutArea',
  children: [{ tag: 'Context', attribs: { data: { $path: '$.brickmoor.container' } }, children: panels }],
});
