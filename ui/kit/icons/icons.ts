import { createIcon, type Icon } from './createIcon';
import type { IconRecord } from './iconMask';
import { type IconName, iconSizes, type SmallIconName, smallIconSizes } from './iconSizes';

/** In the script itself: a runtime may refuse a mask from a file that it would show as a picture. */
const pictures = import.meta.glob<string>('../../assets/*.icon.png', {
  eager: true,
  import: 'default',
  query: '?inline',
});
const addressOf = (file: string): string => pictures[`../../assets/${file}.icon.png`] ?? '';

/** What the pictures are named after, where that is not the icon. */
const pictureNames: { readonly [N in IconName]?: string } = {
  AchievementsBottle: 'AchievementBottle',
  Locked: 'LockLocked',
  Unlocked: 'LockUnlocked',
  PermissionMemberIcon: 'PermissionMember',
};

const stemOf = (pictureName: string) =>
  pictureName === 'PlayerOnline'
    ? 'player_online'
    : pictureName.replace(/\B([A-Z]|\d$)/g, '-$1').toLowerCase();

/** Picture pixels in one unit, and how the file's name tells of them. */
const halfScale = { scale: 0.5, mark: '@0.5x' };
const scales: { readonly [N in IconName]?: typeof halfScale } = {
  AchievementsBottle: { scale: 1, mark: '' },
  Plus: { scale: 1, mark: '@1x' },
};

/** These show their ordinary picture in small places, too, cut at its edges. */
const withoutSmallPicture: ReadonlySet<string> = new Set<IconName>([
  'PermissionCustom',
  'PermissionMemberIcon',
  'PermissionOperator',
  'PermissionVisitor',
]);

const onCanvas = (side: number) => ({ canvasWidth: side, canvasHeight: side });

function iconOf(name: IconName): Icon<'small'> {
  const pictureName = pictureNames[name] ?? name;
  const stem = stemOf(pictureName);
  const { scale, mark } = scales[name] ?? halfScale;
  const record = (size: readonly [number, number], nameSuffix = '', stemSuffix = ''): IconRecord => ({
    displayName: `Icon${pictureName}${nameSuffix}`,
    src: addressOf(`${stem}${stemSuffix}${mark}`),
    width: size[0],
    height: size[1],
    scale,
  });
  const ordinary = record(iconSizes[name]);
  const smallSize = name in smallIconSizes ? smallIconSizes[name as SmallIconName] : undefined;
  const small = smallSize && {
    ...(withoutSmallPicture.has(name) ? ordinary : record(smallSize, 'Small', '_small')),
    ...onCanvas(10),
    type: 'small' as const,
  };
  return createIcon(
    name === 'AchievementsBottle' ? ordinary : { ...ordinary, ...onCanvas(12) },
    ...(small ? [small] : []),
  );
}

/** The icons of the menus, by name. */
export const Icons = Object.fromEntries(
  Object.keys(iconSizes).map((name) => [name, iconOf(name as IconName)]),
) as Readonly<Record<IconName, unknown>> as {
  readonly [N in IconName]: Icon<N extends SmallIconName ? 'small' : never>;
};
