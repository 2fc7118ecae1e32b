/*
 * Draws a toggle between grid and list, and stores the choice in the shared screen options. The
 * effective layout, not the stored mode, drives everything: the icon shows the present layout,
 * while the legend and the press are about the other one. With a list on show, the legend comes
 * from '.toggleGrid' and a press stores Grid.
 */
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { screenSpecificOptionsFacet, WorldLayoutMode } from '#runtime/catalogue/gameOptions';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { NarrateOnTextChangeContext, useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useIsListLayout } from './worldLayout';

const size = { width: 24, height: 24 };

/** Puts the worlds into a grid or into a list; the game remembers it. */
export function LayoutButton() {
  const { t } = useTranslation('PlayScreen.layoutButton');
  const { narrateText } = useNarrateText({ interruptible: false });
  // This is also true when the window is too narrow for a grid, whatever mode is stored;
  // ButtonHeader leaves its layout button out at such widths.
  const isListLayout = useIsListLayout();
  const setMode = useSharedFacetPropSetter(screenSpecificOptionsFacet, 'playScreenWorldLayoutMode');
  const legend = useFacetMap((isList) => t(isList ? '.toggleGrid' : '.toggleList'), [t], [isListLayout]);
  const toggle = useFacetCallback(
    (isList) => () => {
      setMode(isList ? WorldLayoutMode.Grid : WorldLayoutMode.List);
      // Tells of the layout just chosen, so the keys are the reverse of the present state: isList
      // leads to '.worldsInGrid'.
      narrateText(t(isList ? '.worldsInGrid' : '.worldsInList'));
    },
    [setMode, narrateText, t],
    [isListLayout],
  );
  return (
    // the press tells what has changed
    <NarrateOnTextChangeContext value={false}>
      <IconButton
        variant="neutral60"
        height={4.4}
        reflection="bevel"
        inputLegend={legend}
        narrationText={useFacetMap((text) => joinNarration([text, t('.componentRole')]), [t], [legend])}
        data-testid="all-worlds-layout-button"
        onClick={toggle}
      >
        <Mount when={isListLayout}>
          <Icons.List {...size} />
        </Mount>
        <Mount when={isListLayout} condition={false}>
          <Icons.Grid {...size} />
        </Mount>
      </IconButton>
    </NarrateOnTextChangeContext>
  );
}
