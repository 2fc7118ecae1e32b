/*
 * Shows a grid of store templates or, if something stands in the way, one message that tells what.
 * The conditions are facets derived from the device, the account and the tab's own obstacles, and
 * `FirstMatch` picks the first that holds. The tab supplies the data, the cards and the button
 * below them, while layout, loading state and messages are the same for all tabs.
 */
import type { ComponentProps, ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useIsScreenActive } from '#kit/controls/tabs/tabPanel';
import { DeferredGridList } from '#kit/lists/deferredGridList';
import { GuestAccountMessage, GuestAccountPlatform } from '#kit/messages/accountMessages';
import { NoInternetMessage } from '#kit/messages/loadingMessages';
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import { FirstMatch } from '#kit/shared/firstMatch';
import { Spacing } from '#primitives/spacing';
import { useResetScrollOnRouteExit } from '#router/resetScrollOnRouteExit';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { TaskState } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import type { StoreWorldTemplate, TemplateOffersData } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { TemplateTabMessage } from '../templateTabMessage';

/** Whether the player uses this kind of console without an account of its network. */
const useIsGuestOn = (isPlatform: (platform: Platform) => boolean): Facet<boolean> =>
  useFacetMap(
    ({ isSignedInPlatformNetwork }, { platform }) => !isSignedInPlatformNetwork && isPlatform(platform),
    [isPlatform],
    [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );

/**
 * Fixes the item type of the generic grid, so `data` and `renderItem` below are typed for store
 * templates and can be passed on as they are.
 */
type Grid = ComponentProps<typeof DeferredGridList<StoreWorldTemplate>>;

interface OfferedTemplatesProps extends Pick<Grid, 'data' | 'renderItem'> {
  /** Of the tab's texts. */
  scope: string;
  /**
   * Only the state of the refresh is read from it here; the tab picks its templates out of it and
   * passes them as `data`.
   */
  offers: Facet<TemplateOffersData>;
  /** Above the first templates. */
  intro: ReactNode;
  moreButton: ReactNode;
  /** What else can keep the player from the templates. */
  obstacles?: ComponentProps<typeof FirstMatch>['cases'];
}

/** Templates from the store, or why there are none. */
export function OfferedTemplates({
  scope,
  offers,
  intro,
  moreButton,
  obstacles = [],
  ...items
}: OfferedTemplatesProps) {
  const { t } = useTranslation(scope);
  const isNarrow = useBreakpoint() === 'narrow';
  // The returned ref has to reach the element inside the grid, as it is the scroll position of the
  // list that is to be reset.
  const innerRef = useResetScrollOnRouteExit<HTMLElement>(useIsScreenActive());
  // Only a running refresh counts as loading. In any other state the grid shows what `data` holds,
  // even if that is an empty list.
  const isRefreshing = useFacetMap(
    ({ refreshTaskState }) => refreshTaskState === TaskState.RUNNING,
    [],
    [offers],
  );
  // Turned round, because a case applies when its facet is true.
  const isOffline = useFacetMap(({ isOnline }) => !isOnline, [], [useSharedFacet(deviceInformationFacet)]);
  // The order of the cases is their priority. A guest on a PlayStation who is offline sees only
  // the message about the connection, since signing in wouldn't help without one; the tab's
  // obstacles come last. The hooks among the cases run on every render, whichever message is
  // shown, so they must not be made conditional. One column in narrow windows fits the rows that
  // `TemplateCard` draws at the same breakpoint, and three fit its tiles. The paint marker stands
  // beside the grid, so a message doesn't count as the finished list.
  return (
    <NarrationGroup text={joinNarration([t('.role'), t('.title')])}>
      <FirstMatch
        cases={[
          [
            isOffline,
            <TemplateTabMessage key="offline">
              <NoInternetMessage text={t('.noInternetMessage')} />
            </TemplateTabMessage>,
          ],
          [
            useIsGuestOn(isPlayStationPlatform),
            <TemplateTabMessage key="playstation">
              <GuestAccountMessage context={GuestAccountPlatform.Playstation} />
            </TemplateTabMessage>,
          ],
          [
            useIsGuestOn(isNintendoPlatform),
            <TemplateTabMessage key="nintendo">
              <GuestAccountMessage context={GuestAccountPlatform.Nintendo} />
            </TemplateTabMessage>,
          ],
          ...obstacles,
        ]}
      >
        <DeferredGridList
          {...items}
          innerRef={innerRef}
          loading={isRefreshing}
          columns={isNarrow ? 1 : 3}
          firstRowSeparatorVertical={intro}
          itemSeparatorVertical={!isNarrow && <Spacing size={1} />}
          itemSeparatorHorizontal={!isNarrow && <Spacing size={2} />}
          footer={
            <>
              <Spacing size={1} />
              {moreButton}
              <Spacing size={2} />
              <InputLegend.Space />
            </>
          }
        />
        <PaintMarker type="meaningful" renderingCompleted />
      </FirstMatch>
    </NarrationGroup>
  );
}
