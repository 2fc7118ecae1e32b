/*
 * Describes the screens of chests and similar containers as plain data: a panel with the name and
 * the container's own slots, and a stacked one with what the player carries. The templates are
 * built once, when the module loads, and differ in colour mode and in the list that fills the
 * slots. A lookup by chest type then picks one of them.
 */
import { ChestType } from '../containerIds';
import type { TemplateNode } from './templateNodes';
import { at, carriedSlots, closeButton, containerScreen, panelText, slotsOf, spacing } from './templateParts';

/**
 * `list` is relative to the open container: "$.items.barrelContainer" ends up as
 * "$.brickmoor.container.items.barrelContainer".
 */
const createChestTemplate = (colorMode: string, list: string): TemplateNode =>
  containerScreen(
    {
      tag: 'Panel',
      attribs: { colorMode },
      children: [panelText(at('$.name')), spacing, slotsOf(list)],
    },
    {
      tag: 'Panel',
      attribs: { stacked: true },
      children: [panelText('Inventory'), closeButton, ...carriedSlots],
    },
  );

export const chestTemplate = createChestTemplate('chest', '$.items.levelEntityContainer');
export const darkChestTemplate = createChestTemplate('dark', '$.items.levelEntityContainer');
export const barrelTemplate = createChestTemplate('barrel', '$.items.barrelContainer');
export const enderChestTemplate = createChestTemplate('enderChest', '$.items.levelEntityContainer');
export const shulkerBoxTemplate = createChestTemplate('shulkerBox', '$.items.shulkerBoxContainer');

/**
 * The Record type makes the compiler ask for an entry when ChestType gains a member. Types may
 * share a template, as Chest and TrappedChest do.
 */
const templates: Readonly<Record<ChestType, TemplateNode>> = {
  [ChestType.Chest]: chestTemplate,
  [ChestType.TrappedChest]: chestTemplate,
  [ChestType.CopperChest]: darkChestTemplate,
  [ChestType.Barrel]: barrelTemplate,
  [ChestType.EnderChest]: enderChestTemplate,
  [ChestType.ShulkerBox]: shulkerBoxTemplate,
};

/** A newer game may have kinds of chests that this page doesn't know. */
export const getChestTemplate = (type: ChestType | undefined): TemplateNode =>
  (type === undefined ? undefined : templates[type]) ?? darkChestTemplate;
