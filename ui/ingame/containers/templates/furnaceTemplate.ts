/*
 * Describes the furnace screen as plain data in a single stacked panel: name and close button, the
 * two progress values as text, the three furnace slots at fixed places, and below them what the
 * player carries.
 */
import type { TemplateNode } from './templateNodes';
import { at, carriedSlots, closeButton, containerScreen, panelText, spacing } from './templateParts';

/**
 * Cells count from 0: slot(5, 1, …) stands in the sixth column of the second row.
 */
const slot = (x: number, y: number, item: string): TemplateNode => ({
  tag: 'ContainerItem',
  attribs: { x, y, item: at(item) },
});

export const furnaceTemplate = containerScreen({
  tag: 'Panel',
  attribs: { stacked: true },
  children: [
    panelText(at('$.name')),
    closeButton,
    spacing,
    panelText(at('$.furnace.litProgress')),
    spacing,
    panelText(at('$.furnace.burnProgress')),
    spacing,
    {
      tag: 'ContainerItem.FixedGridLayout',
      attribs: { rows: 3 },
      children: [
        slot(3, 0, '$.items.furnaceIngredientContainer[0]'),
        slot(3, 2, '$.items.furnaceFuelContainer[0]'),
        slot(5, 1, '$.items.furnaceResultContainer[0]'),
      ],
    },
    ...carriedSlots,
  ],
});
