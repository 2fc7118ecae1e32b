/*
 * Draws the main, pressable part of a pack's row: image, name, anything passed in as children, and
 * an arrow that turns with the state. The open or closed state is not kept here; it comes in as
 * the isExpanded facet, and a press only asks the row's expansion to toggle this packId. The same
 * facet picks the sound, the input legend, the arrow's class and the narration, so these change
 * together without this component holding state.
 */
import type { ReactNode } from 'react';
import arrowDown from '#assets/arrow-down.png';
import { ListItem } from '#kit/lists/listItem';
import { useLateNarration } from '#kit/shared/lateNarration';
import { Image } from '#primitives/image';
import { Text } from '#primitives/text';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import { PackImage } from './packImage';
import type { PackRow } from './packList';
import './packNameButton.css';

/**
 * The plain values that describe works on. The component hands useLateNarration an object with the
 * same keys, in which the two booleans are still facets.
 */
interface State {
  t: ScopedTranslate;
  isExpanded: boolean;
  hasButtons: boolean;
}

/**
 * A closed row also tells what opening it offers, and an open row leaves that hint out, as its
 * entry is then false. For a closed row with buttons the parts are the description, the accordion
 * text, "collapsed" and '.narrationExpandHint'.
 */
const describe = ({ t, isExpanded, hasButtons }: State) =>
  joinNarration([
    t('.narrationPackDescription'),
    t('.narrationAccordion'),
    t(isExpanded ? '.narrationExpanded' : '.narrationCollapsed'),
    !isExpanded && t(hasButtons ? '.narrationExpandHint' : '.narrationExpandHintNoButtons'),
  ]);

interface PackNameButtonProps extends Pick<PackRow, 'packId' | 'pack' | 'expansion'> {
  isExpanded: Facet<boolean>;
  /** There is more to press at the side of the row. */
  hasButtons: Facet<boolean>;
  /** Below the name. */
  children?: ReactNode;
}

/** Shows a pack; opens and closes its description. */
export function PackNameButton({
  packId,
  pack,
  expansion: { toggleExpanded },
  isExpanded,
  hasButtons,
  children,
}: PackNameButtonProps) {
  const { t } = useTranslation('PackListItem');
  const { narrateText } = useNarrateText();
  const { expand, contract } = useSoundTokens('neutral');
  // The facet still holds the state from before the press, so the spoken words must be the
  // opposite of it: wasExpanded true is told as collapsed, and false as expanded together with a
  // hint.
  const toggle = useFacetCallback(
    (wasExpanded) => () => {
      narrateText(
        wasExpanded
          ? t('.narrationCollapsed')
          : joinNarration([t('.narrationExpanded'), t('.narrationExpandedHint')]),
      );
      // Toggling goes by packId, which is why the id is among the dependencies; a stale one would
      // open another row.
      toggleExpanded(packId);
    },
    [t, narrateText, toggleExpanded, packId],
    [isExpanded],
  );
  return (
    <ListItem.Action
      soundEffectPressed={useFacetMap(
        (isOpen) => (isOpen ? contract : expand),
        [contract, expand],
        [isExpanded],
      )}
      inputLegend={useFacetMap(
        (isOpen) => t(isOpen ? '.collapseDescriptionInputLegend' : '.expandDescriptionInputLegend'),
        [t],
        [isExpanded],
      )}
      getNarrationText={useLateNarration({ t, isExpanded, hasButtons }, describe)}
      onClick={toggle}
    >
      <PackImage pack={pack} />
      <ListItem.Main>
        <Text type="body" overflowEllipsis>
          {useFacetMap(({ name }) => name, [], [pack])}
        </Text>
        {children}
      </ListItem.Main>
      <fast-div
        className={useFacetMap(
          (isOpen) =>
            isOpen ? 'pack-name-button-arrow pack-name-button-arrow-up' : 'pack-name-button-arrow',
          [],
          [isExpanded],
        )}
      >
        <Image src={arrowDown} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
      </fast-div>
    </ListItem.Action>
  );
}
