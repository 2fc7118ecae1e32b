/*
 * Shows a header that opens and closes the content under it, and says so aloud. Accordion holds
 * the open state in one facet: the header sets it, and the arrow, the input legend, the spoken
 * text and the content follow it. AccordionHeader has no open state of its own, so it also works
 * with a facet that is held elsewhere. A press has the new state read, then sets it, then tells
 * the owner.
 */
import type { ReactNode } from 'react';
import arrowDownWhite from '#assets/arrowDownWhite.png';
import arrowUpWhite from '#assets/arrowUpWhite.png';
import { Pressable, type PressableProps } from '#controls/pressable/pressable';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  type FacetOr,
  type FacetSetter,
  useFacetMap,
  useFacetRef,
  useFacetState,
} from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useLateNarration } from '../../shared/lateNarration';
import { CollapsibleContent } from './collapsibleContent';
import './accordion.css';

/**
 * 100 itself is still read as a number; 101 is the first to become "100+".
 */
const HIGHEST_SPOKEN_COUNT = 100;

interface Header {
  t: ScopedTranslate;
  label: string;
  count: number | string | undefined;
  isExpanded: boolean;
  hint: string | undefined;
  alwaysShowHint: boolean;
}

/**
 * Label "Packs" with count 101, while open, reads as "Packs, 100+ . Section . Expanded ."; the
 * hint joins in when the accordion is closed or alwaysShowHint is set.
 */
function describe({ t, label, count, isExpanded, hint, alwaysShowHint }: Header) {
  // Only numbers are cut, so a text such as "250" is read as it is. For a missing count this would
  // be the word "undefined", but the label then stands alone below.
  const spokenCount = typeof count === 'number' && count > HIGHEST_SPOKEN_COUNT ? '100+' : `${count}`;
  return joinWithPauses([
    count === undefined ? label : t('.narrationCountLabel', [label, spokenCount]),
    t('.narrationComponentType'),
    t(isExpanded ? '.stateExpanded' : '.stateCollapsed'),
    (!isExpanded || alwaysShowHint) && hint,
  ]);
}

interface HeaderTexts extends Pick<PressableProps, 'gamepadAlias'> {
  /** Called with the new state. */
  onChange?: (isExpanded: boolean) => void;
  label: FacetOr<string>;
  /** How many things are inside: a number, or a text such as "100+". */
  count?: FacetOr<number | string>;
  /** Read while the accordion is closed, or also while it is open. */
  narrationHint?: FacetOr<string | undefined>;
  alwaysShowHint?: boolean;
  /** Read when the player opens it. */
  onExpandNarrationHint?: string;
  /** False: it stays as it is. */
  collapsible?: boolean;
  testId?: string;
}

interface AccordionHeaderProps extends HeaderTexts {
  /**
   * Has to be the facet that setExpanded writes to, because a press works out the next state from
   * it.
   */
  expandedFacet: Facet<boolean>;
  setExpanded: FacetSetter<boolean>;
}

export function AccordionHeader({
  onChange,
  label,
  count,
  narrationHint,
  alwaysShowHint = false,
  onExpandNarrationHint,
  gamepadAlias,
  collapsible = true,
  testId,
  expandedFacet,
  setExpanded,
}: AccordionHeaderProps) {
  const { t } = useTranslation('Accordion');
  const { narrateText } = useNarrateText();
  // Lets toggle read the state at the time of the press.
  const isExpanded = useFacetRef(expandedFacet, false);
  const toggle = () => {
    // The header can still be pressed and read, but nothing is spoken, set or reported.
    if (!collapsible) return;
    // Worked out once, so the speech, the facet and onChange agree on the new state.
    const willExpand = !isExpanded.current;
    // Reads just the change and not the whole header: with the hint "Two packs", opening says
    // "Expanded . Two packs" and closing says "Collapsed".
    narrateText(
      willExpand ? joinWithPauses([t('.stateExpanded'), onExpandNarrationHint]) : t('.stateCollapsed'),
    );
    // Set before onChange, so the owner is told after the change has been made.
    setExpanded(willExpand);
    onChange?.(willExpand);
  };
  return (
    <fast-div data-testid={testId}>
      <Pressable
        variant="neutral80"
        reflection="bevel"
        gamepadAlias={gamepadAlias}
        inputLegend={useFacetMap(
          (expanded) => t(expanded ? '.closeInputLegend' : '.openInputLegend'),
          [t],
          [expandedFacet],
        )}
        getNarrationText={useLateNarration(
          { t, label, count, isExpanded: expandedFacet, hint: narrationHint, alwaysShowHint },
          describe,
        )}
        onClick={toggle}
        data-testid="accordion-pressable"
      >
        <fast-div className="accordion-header">
          <Text type="body" overflowWrap="break-word" className="accordion-label">
            {label}
          </Text>
          {count !== undefined && <Count count={count} />}
          {collapsible && <Arrow expandedFacet={expandedFacet} />}
        </fast-div>
      </Pressable>
    </fast-div>
  );
}

/**
 * Shows the count in full: 250 appears as "(250)" although it is read as "100+".
 */
const Count = ({ count }: { count: FacetOr<number | string> }) => (
  <>
    <Spacing size={2} />
    <Text type="body" variant="dimmer">
      {useMapped((current) => `(${current})`, [], [count])}
    </Text>
  </>
);

/**
 * Points up while the accordion is open and down while it is closed.
 */
const Arrow = ({ expandedFacet }: Pick<AccordionHeaderProps, 'expandedFacet'>) => (
  <fast-div className="accordion-arrow">
    <Image
      src={useFacetMap((isExpanded) => (isExpanded ? arrowUpWhite : arrowDownWhite), [], [expandedFacet])}
      width="2rem"
      imageRendering="pixelated"
    />
  </fast-div>
);

export interface AccordionProps extends HeaderTexts {
  /**
   * The state at the start; from then on it changes through presses on the header.
   */
  expandedDefaultState?: boolean;
  children?: ReactNode;
}

/** A section that opens and closes under its header. */
export function Accordion({ expandedDefaultState = false, children, ...header }: AccordionProps) {
  const [expandedFacet, setExpanded] = useFacetState(expandedDefaultState);
  return (
    <>
      <AccordionHeader {...header} expandedFacet={expandedFacet} setExpanded={setExpanded} />
      <CollapsibleContent expandedFacet={expandedFacet} testId="accordion-content">
        {children}
      </CollapsibleContent>
    </>
  );
}
