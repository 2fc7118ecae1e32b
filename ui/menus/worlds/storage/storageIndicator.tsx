/*
 * Draws a panel that tells how full the device is and has a button to the storage settings. The
 * shared device information is first reduced to one of three states, and that state picks the
 * label, the warning icon and the colour of the bar. The bar and the sizes are mounted only where
 * the device can tell sizes, while the label and the button do not depend on that.
 */
import settingsIcon from '#assets/settings-icon.png';
import { ProgressBar } from '#controls/progressBar/progressBar';
import { Icons } from '#kit/icons/icons';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { TitleBarButton } from '#primitives/titleBar';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens, useRawColorTokens } from '#theme/tokens/tokenAccess';
import type { ColorRole, RoleName } from '#theme/tokens/vocabulary';
import { describeSize, isStorageFull } from './storageSpace';
import './storageIndicator.css';

/** How much room there is for worlds. */
type Room = 'full' | 'low' | 'enough';

/**
 * Full is tested before low, so a device that is both counts as full. The sizes take part as well:
 * with size queries supported, 10 used of 10 is full even if the device does not report it.
 */
function useRoom(): Facet<Room> {
  return useFacetMap(
    (device) => (isStorageFull(device) ? 'full' : device.isStorageLow ? 'low' : 'enough'),
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
}

/** Each with a colour for collections that have none of that role. */
const fills: Readonly<Record<Room, readonly [role: ColorRole, color: string]>> = {
  full: ['destructive', 'var(--red50)'],
  low: ['notice', 'var(--orange20)'],
  enough: ['success', 'var(--green50)'],
};

/**
 * The texts are shown as they come, so callers pass them already translated.
 */
interface StorageIndicatorProps {
  /**
   * Colours the panel and is handed on to the button, so that both match.
   */
  role?: RoleName;
  labelFull: string;
  labelLow: string;
  /**
   * For when there is enough room; the only one of the three labels that may be left out.
   */
  labelNeutral?: string;
}

/** Tells how much room the device has left for worlds, and leads to where the player can make some. */
export function StorageIndicator({
  role = 'neutral80',
  labelFull,
  labelLow,
  labelNeutral = '',
}: StorageIndicatorProps) {
  const { background, border } = useColorTokens(role);
  const room = useRoom();
  // One facet serves both the narration and the visible text, so the two change together.
  const label = useFacetMap(
    (state) => ({ full: labelFull, low: labelLow, enough: labelNeutral })[state],
    [labelFull, labelLow, labelNeutral],
    [room],
  );
  // Where sizes cannot be queried, the state rests on the device's own full and low reports alone,
  // and no numbers are shown.
  const canTellSizes = useFacetMap(
    ({ supportsSizeQuery }) => supportsSizeQuery,
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
  return (
    <NarrationGroup text={label}>
      <RoleProvider role={role}>
        <fast-div className={joinClassNames('storage-indicator', background.base, border.base)}>
          <Mount when={useFacetMap((state) => state !== 'enough', [], [room])}>
            <Icons.Warning color={useRawColorTokens('noticeTint').background?.default} />
          </Mount>
          <fast-div className="storage-indicator-space">
            <Text type="secondaryButton">{label}</Text>
            <Mount when={canTellSizes}>
              <UsedSpace room={room} />
            </Mount>
          </fast-div>
          <SettingsButton role={role} />
        </fast-div>
      </RoleProvider>
    </NarrationGroup>
  );
}

/**
 * Takes the state from the parent instead of working it out again, so the colour of the bar agrees
 * with the label. It reads the sizes without a check of its own and relies on being mounted only
 * where they can be queried.
 */
function UsedSpace({ room }: { room: Facet<Room> }) {
  const { t } = useTranslation('StorageIndicator');
  const colors = useRawColorTokens();
  const device = useSharedFacet(deviceInformationFacet);
  // The bar gets a share and not a number out of 100: 5 used of 10 gives 0.5. A size of zero or
  // less gives 1, which avoids dividing by zero and fits isStorageFull, where such a device counts
  // as full if it supports size queries.
  return (
    <>
      <Spacing size={2} />
      <ProgressBar
        percentage={useFacetMap(
          ({ storageSize, storageUsed }) => (storageSize <= 0 ? 1 : storageUsed / storageSize),
          [],
          [device],
        )}
        fillColor={useFacetMap(
          (state) => {
            // The colour of the role wins, and the fixed one steps in only if the role has no
            // default background: a low state takes that of notice, or else var(--orange20).
            const [role, color] = fills[state];
            return colors[role].background?.default ?? color;
          },
          [colors],
          [room],
        )}
      />
      <Spacing size={2} />
      <Text type="captionShort" variant="dimmer">
        {useFacetMap(
          ({ storageSize, storageUsed }) => {
            // Each amount finds its own unit, so the used and the total size may stand in
            // different ones. For example, 1536 bytes become the key .kilobytes with the amount
            // 1.5.
            const textOf = (bytes: number) => {
              // The unit is a translation key, so each unit that describeSize can return needs a
              // text in the StorageIndicator scope.
              const [unit, amount] = describeSize(bytes);
              return t(unit, [amount]);
            };
            return t('.storageSpace', [textOf(storageUsed), textOf(storageSize)]);
          },
          [t],
          [device],
        )}
      </Text>
    </>
  );
}

/**
 * One text serves as caption, input legend and narration, so what is read and what is heard stay
 * the same.
 */
function SettingsButton({ role }: { role: RoleName }) {
  const { t } = useTranslation('StorageIndicator');
  const { push } = useRouterApi();
  const text = t('.storage');
  return (
    <fast-div className="storage-indicator-button">
      <TitleBarButton
        role={role}
        inputLegend={text}
        narrationText={text}
        onClick={() => push('/settings/storage')}
      >
        <Image src={settingsIcon} width="2rem" imageRendering="pixelated" />
      </TitleBarButton>
      <Spacing size={1} />
      <Text type="captionTiny" align="center">
        {text}
      </Text>
    </fast-div>
  );
}
