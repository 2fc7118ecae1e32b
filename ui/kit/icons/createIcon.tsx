/*
 * Makes one component for each drawing when the icon is created, and picks one by the type prop at
 * each render. A change of type therefore mounts a different component instead of updating the one
 * on the screen.
 */
import type { ComponentType } from 'react';
import type { IconRecord } from './iconMask';
import { createMaskIcon, type MaskIconProps } from './maskIcon';

interface IconProps<Type extends string> extends MaskIconProps {
  /** Another drawing of the icon. */
  type?: Type | 'default';
}

/** One icon in all its drawings. */
export function createIcon<Type extends string = never>(
  defaultRecord: IconRecord,
  ...alternateRecords: readonly (IconRecord & { type: Type })[]
) {
  const drawings = new Map<Type | 'default', ComponentType<MaskIconProps>>([
    ['default', createMaskIcon(defaultRecord)],
    ...alternateRecords.map((record) => [record.type, createMaskIcon(record)] as const),
  ]);
  return Object.assign(
    ({ type = 'default', ...icon }: IconProps<Type>) => {
      // A type that has no drawing finds nothing in the map, and the icon then draws nothing
      // instead of falling back to the default.
      const Drawing = drawings.get(type);
      return Drawing ? <Drawing {...icon} /> : null;
    },
    {
      displayName: defaultRecord.displayName,
      alternates: alternateRecords.map(({ type }) => type) as readonly string[],
    },
  );
}

export type Icon<Type extends string = never> = ReturnType<typeof createIcon<Type>>;
