/*
 * Draws the player's templates as a grid of cards between a toolbar and a footer, and turns a
 * press on a card into a new world, a download or a message. The search hook takes the full list
 * and returns one object that toolbar, grid and footer share, so what the player sets in the
 * toolbar reaches the grid as the shown items. Focus takes a path of its own: the footer gets a
 * function that asks for it, and a wrapper around the rows provides the matching event. A card
 * decides what a press does from its template and whether the device is online.
 */
import { type PropsWithChildren, useMemo, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { DelegationEventProvider } from '#focus/engine/delegationEvents';
import { Landmark } from '#focus/engine/landmark';
import { useIsScreenActive } from '#kit/controls/tabs/tabPanel';
import { DeferredGridList } from '#kit/lists/deferredGridList';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useDelegateFocus } from '#primitives/delegateFocus';
import { Spacing } from '#primitives/spacing';
import { useResetScrollOnRouteExit } from '#router/resetScrollOnRouteExit';
import { path } from '#router/routePatterns';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import type { OwnedWorldTemplate } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { newWorldPath } from '../../create/newWorldPath';
import { TemplateCard } from '../cards/templateCard';
import type { TemplateOperations } from '../operations/templateOperations';
import { useOwnedTemplateSearch } from './ownedTemplateSearch';
import { OwnedTemplatesFooter } from './ownedTemplatesFooter';
import { NoFilteredTemplatesMessage } from './ownedTemplatesMessages';
import { OwnedTemplatesToolbar } from './ownedTemplatesToolbar';

/**
 * Has no narrow entry, so it may be indexed only once 'narrow' is ruled out, as the grid's
 * horizontal separator does.
 */
const separatorSizes = { desktop: 4, tablet: 2 } as const;

/**
 * The close button is hidden, so the one button is the way out that the dialog draws. The
 * definition stands at module level, and the cards share it.
 */
const DownloadUnavailableModal = createMessageDialog(
  'StartFromTemplateRoute.OwnedByMe.downloadUnavailableModal',
  () => ({
    texts: ['.message'],
    buttons: [{ label: '.goBack', variant: 'secondary' }],
    hideCloseButton: true,
  }),
);

interface OwnedTemplatesListProps extends TemplateOperations {
  /**
   * The list before search and filter. The toolbar needs it whole, since it counts what every
   * filter would leave.
   */
  templates: Facet<readonly OwnedWorldTemplate[]>;
}

/** The player's templates, to look through and to begin a world with. */
export function OwnedTemplatesList({ templates, importTemplate, downloadTemplate }: OwnedTemplatesListProps) {
  const found = useOwnedTemplateSearch(templates);
  const breakpoint = useBreakpoint();
  const isNarrow = breakpoint === 'narrow';
  // Goes both to the grid, as its inner element, and to the footer, so both work on the same
  // scrolling element.
  const scrollRef = useResetScrollOnRouteExit<HTMLElement>(useIsScreenActive());
  // The two halves belong together: the facet goes to the provider around the rows, the function
  // to the footer. Halves from different calls would not reach each other.
  const { delegationEventFacet, delegateFocus } = useDelegateFocus();
  // This is a component type and not an element. A new function on every render would be a new
  // type to React, which would unmount and rebuild the cards below it, so the memo keeps it for as
  // long as the event facet stays the same.
  const Rows = useMemo(
    () =>
      ({ children }: PropsWithChildren) => (
        <DelegationEventProvider delegationEvent={delegationEventFacet}>
          <TemplateRows>{children}</TemplateRows>
        </DelegationEventProvider>
      ),
    [delegationEventFacet],
  );
  return (
    <>
      <OwnedTemplatesToolbar templates={templates} found={found} onImport={importTemplate} />
      <DeferredGridList
        data={found.shown}
        columns={isNarrow ? 1 : 3}
        innerRef={scrollRef}
        listWrapper={Rows}
        firstRowSeparatorVertical={<Spacing size={1} />}
        itemSeparatorVertical={!isNarrow && <Spacing size={1} />}
        itemSeparatorHorizontal={breakpoint !== 'narrow' && <Spacing size={separatorSizes[breakpoint]} />}
        emptyMessage={<NoFilteredTemplatesMessage />}
        renderItem={({ itemFacet, index, listLengthFacet }) => (
          <OwnedTemplateItem
            template={itemFacet}
            index={index}
            listLength={listLengthFacet}
            onDownload={downloadTemplate}
          />
        )}
        footer={
          <>
            <OwnedTemplatesFooter found={found} scrollRef={scrollRef} delegateFocus={delegateFocus} />
            <InputLegend.Space />
          </>
        }
      />
      <PaintMarker type="meaningful" renderingCompleted />
    </>
  );
}

/** Lets the footer hand the focus back to the cards. */
function TemplateRows({ children }: PropsWithChildren) {
  // The landmark and the element share this ref, which is how the landmark knows the element that
  // holds the cards.
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark containerRef={ref} delegateFocusFromMemory>
      <fast-div ref={ref}>{children}</fast-div>
    </Landmark>
  );
}

interface OwnedTemplateItemProps {
  template: Facet<OwnedWorldTemplate>;
  index: number;
  listLength: Facet<number>;
  onDownload: TemplateOperations['downloadTemplate'];
}

function OwnedTemplateItem({ template, index, listLength, onDownload }: OwnedTemplateItemProps) {
  const { push } = useRouterApi();
  const showUnavailable = DownloadUnavailableModal.useShowModal();
  // The outer function receives the current template and device information, the inner one handles
  // the press. The state is therefore read from facets, and a change of connection needs no new
  // render of the card.
  const start = useFacetCallback(
    ({ ownedWorldTemplateData: { isInstalled, localId, marketplaceId } }, { isOnline }) =>
      () => {
        // Being installed is asked first, so an installed template begins a world even offline.
        // One that isn't installed is downloaded when online and leads to the dialog when offline.
        // The download takes the marketplace id first and the local id second.
        if (isInstalled) push(newWorldPath(localId));
        else if (isOnline) onDownload(marketplaceId, localId);
        else showUnavailable({});
      },
    [push, onDownload, showUnavailable],
    [template, useSharedFacet(deviceInformationFacet)],
  );
  // Works from the local id alone, so the press leads to the store whether or not the template is
  // installed.
  const rate = useFacetCallback(
    ({ ownedWorldTemplateData: { localId } }) =>
      () =>
        push(path`/marketplace?packId=${localId}&focusRateSection`),
    [push],
    [template],
  );
  // Flattens the nested record into what the card takes. Imported is derived and not stored: a
  // template with isPremium false counts as imported. The mapping uses nothing from the component,
  // hence the empty dependencies.
  const card = useFacetMap(
    ({
      thumbnailPath,
      canBeRated,
      ownedWorldTemplateData: { localId, name, creator, isInstalled, isPremium },
    }) => ({
      id: localId,
      name,
      creator,
      thumbnailPath,
      isInstalled,
      owned: { isImported: !isPremium, canBeRated },
    }),
    [],
    [template],
  );
  return (
    <TemplateCard template={card} index={index} listLength={listLength} onAction={start} onRate={rate} />
  );
}
