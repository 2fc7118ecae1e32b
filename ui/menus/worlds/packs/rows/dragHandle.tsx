/*
 * Draws the handle that shows a row's place and takes the drag handlers of its row. While the row
 * is held, a component that draws nothing is mounted beside the icon and speaks: first how to move
 * the row, then each new place under it. Wording and the choice of hovered place both follow
 * whether the last input came from a pointer. Places count from 0 inside and from 1 wherever the
 * player sees or hears them.
 */
import { useRef } from 'react';
import draggableIcon from '#assets/draggable-icon.png';
import type { useDraggable } from '#kit/dragAndDrop/draggableRow';
import type { Draggable } from '#kit/dragAndDrop/dragRecords';
import { ListItem } from '#kit/lists/listItem';
import { useLateNarration } from '#kit/shared/lateNarration';
import { Image } from '#primitives/image';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsLastInputPointer } from '#runtime/services/devices/deviceContexts';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import './dragHandle.css';

/**
 * The plain values that describe works with; the handle passes index as a facet to
 * useLateNarration, and describe gets the number itself.
 */
interface Handle {
  t: ScopedTranslate;
  index: number;
  isByPointer: boolean;
}

/**
 * Index 0 is read as place 1. Only the hint on how to reorder differs between pointer and gamepad;
 * the other parts are the same for both.
 */
const describe = ({ t, index, isByPointer }: Handle) =>
  joinNarration([
    t('.narrationReorderPack'),
    t('.narrationPackRank', [`${index + 1}`]),
    t('.narrationButton'),
    t(isByPointer ? '.narrationReorderPointerHint' : '.narrationReorderGamepadHint'),
    t('.narrationMultiplePacksHint'),
  ]);

interface DragHandleProps {
  index: Facet<number>;
  draggable: Facet<Draggable>;
  isHidden: Facet<boolean>;
  /**
   * The draggable facet comes as its own prop, so what is left here can be spread onto the action
   * as it is.
   */
  handlers: Omit<ReturnType<typeof useDraggable>, 'draggable'>;
}

/** Shows the place of a row, and takes it to another one. */
export function DragHandle({ index, draggable, isHidden, handlers }: DragHandleProps) {
  const { t } = useTranslation('PackListItem');
  // Compares with false and not by truthiness, so each other value of dragging counts as held.
  // This one facet switches both the input legend and the spoken guidance.
  const isHeld = useFacetMap(({ dragging }) => dragging !== false, [], [draggable]);
  return (
    <ListItem.AdditionalAction
      {...handlers}
      hidden={isHidden}
      fitContent
      touchDetectionDelay={0}
      soundEffectPressed={useSoundTokens('neutral').lift}
      inputLegend={useFacetMap(
        (held) => t(held ? '.dropInputLegendText' : '.dragInputLegendText'),
        [t],
        [isHeld],
      )}
      getNarrationText={useLateNarration({ t, index, isByPointer: useIsLastInputPointer() }, describe)}
    >
      <fast-div className="drag-handle">
        <Image src={draggableIcon} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
        <fast-div className="drag-handle-place">
          <Text type="captionShort" align="center">
            {useFacetMap((place) => `${place + 1}`, [], [index])}
          </Text>
        </fast-div>
      </fast-div>
      <Mount when={isHeld}>
        <DragNarration draggable={draggable} />
      </Mount>
    </ListItem.AdditionalAction>
  );
}

/** The place that a held row hovers; as long as a pointer has not taken it away, its own. */
const hoveredPlace = (
  { index, hasDraggedPointerBeyondStartArea, pointerHoverIndex, gamepadHoverIndex }: Draggable,
  isByPointer: boolean,
) => (!isByPointer ? gamepadHoverIndex : hasDraggedPointerBeyondStartArea ? pointerHoverIndex : index);

/** Tells how a held row is moved, and then each place that it comes to. */
function DragNarration({ draggable }: Pick<DragHandleProps, 'draggable'>) {
  const { t } = useTranslation('PackListItem');
  const { narrateText } = useNarrateText();
  const isByPointer = useIsLastInputPointer();
  // Undefined until the first place is known, which keeps the place where the row was picked up
  // from being announced as a move.
  const lastPlace = useRef<number>(undefined);
  useFacetEffect(
    (byPointer) =>
      narrateText(
        t(byPointer ? '.narrationReorderPointerDraggingHint' : '.narrationReorderGamepadDraggingHint'),
      ),
    [t, narrateText],
    [isByPointer],
  );
  useFacetEffect(
    (place, byPointer) => {
      // Runs also when only the input device changes, so the place itself has to differ. Picked up
      // at 2, then over 3, the row is announced once, as place 4; staying over 3 says nothing
      // more.
      if (lastPlace.current !== undefined && lastPlace.current !== place)
        narrateText(
          t(
            byPointer
              ? '.narrationReorderPointerChangeConfirmation'
              : '.narrationReorderGamepadChangeConfirmation',
            [`${place + 1}`],
          ),
        );
      // Has to come after the comparison, or every place would look like the last one.
      lastPlace.current = place;
    },
    [t, narrateText],
    [useFacetMap(hoveredPlace, [], [draggable, isByPointer]), isByPointer],
  );
  return null;
}
