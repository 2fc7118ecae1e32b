import type { IconRecord } from './iconMask';
import { createMaskIcon, type MaskIconProps } from './maskIcon';

export interface IconProps extends MaskIconProps {
  /** Another drawing of the icon, such as "small"; nothing is drawn for a type that it lacks. */
  type?: string;
}

/** One icon in all its drawings. */
export function createIcon(
  defaultRecord: IconRecord,
  ...alternateRecords: readonly (IconRecord & { type: string })[]
) {
  const drawings = new Map([
    ['default', createMaskIcon(defaultRecord)],
    ...alternateRecords.map((record) => [record.type, createMaskIcon(record)] as const),
  ]);
  return Object.assign(
    ({ type = 'default', ...icon }: IconProps) => {
      const Drawing = drawings.get(type);
      return Drawing ? <Drawing {...icon} /> : null;
    },
    {
      displayName: defaultRecord.displayName,
      alternates: alternateRecords.map(({ type }) => type) as readonly string[],
    },
  );
}

export type Icon = ReturnType<typeof createIcon>;
