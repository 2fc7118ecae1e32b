/*
 * Draws a slot from a template's item reference, which serves twice: it is resolved to the item's
 * data, and it is taken apart to find the container and index for the commands.
 */
import { useMemo } from 'react';
import type { Facet } from '#runtime/facets/values';
import { containerIdByName } from '../containerIds';
import type { ContainerItemData } from '../containerQueries';
import { ContainerItem } from '../slots/containerItem';
import type { SlotViewProps } from '../slots/slotView';
import { findQuery } from './templateBindings';
import { useTemplatePath, useTemplateValue } from './templateValues';

interface ContainerItemTemplateProps extends Pick<SlotViewProps, 'x' | 'y'> {
  item: unknown;
}

/** The path of the item is also where its slot is, for the commands. */
export function ContainerItemTemplate({ item, ...place }: ContainerItemTemplateProps) {
  const path = useTemplatePath(item);
  // "$.brickmoor.container.items.hotbarContainer[3]" gives the name "hotbarContainer" and the
  // index "3". An attribute that is no reference, or a path that no query matches, gives neither,
  // and the slot gets no collection name or index.
  const { name = '', index = '' } = useMemo(
    () => (path === undefined ? undefined : findQuery(path)?.params) ?? {},
    [path],
  );
  return (
    <ContainerItem
      {...place}
      item={useTemplateValue(item) as Facet<ContainerItemData>}
      interactionCollectionName={containerIdByName.get(name)}
      interactionCollectionIndex={index === '' ? undefined : Number.parseInt(index, 10)}
      data-testid={path}
    />
  );
}
