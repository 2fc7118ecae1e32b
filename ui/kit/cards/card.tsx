/*
 * Builds a pressable tile whose spoken text is gathered from its contents. Card sets the colour
 * role and the list identity, and CardSurface inside them draws the layers and handles presses.
 * Parts such as Information report their text through the narration context, and the surface joins
 * these into one sentence for the whole tile.
 */
import type { ReactNode, RefObject } from 'react';
import { PressableBox, type PressableBoxProps } from '#controls/pressable/pressableBox';
import { FocusOutline } from '#primitives/layoutPrimitives';
import { ListedItem } from '#primitives/listedItem';
import { Spacing } from '#primitives/spacing';
import type { ItemId } from '#primitives/stayWithItem';
import { type FacetOr, useFacetMap, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens, useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { CardNarrationProvider, useCardNarration } from './cardNarration';
import './card.css';

interface CardSurfaceProps
  extends Pick<
    PressableBoxProps,
    'onClick' | 'inputLegend' | 'gamepadAlias' | 'onFocusChanged' | 'onHoverChanged'
  > {
  children?: ReactNode;
  /**
   * Spoken last, after the texts of the parts and the word for the role.
   */
  narrationSuffix?: FacetOr<string | undefined>;
  /** Said in the place of everything else. */
  narrationTextOverride?: FacetOr<string | undefined>;
  /**
   * On unless set to false; turn it off where the word for a button should not be spoken.
   */
  narrateCardRole?: boolean;
  /**
   * Removes the shadow layer and also stops the face from shrinking.
   */
  hideShadow?: boolean;
  /** Keeps the ground of a pressed card where its shadow was. */
  fillShadow?: boolean;
}

/**
 * `role` and `itemId` are used up by Card itself; everything else passes on to the surface.
 */
export interface CardProps extends CardSurfaceProps {
  role?: RoleName;
  /** Names the item that the card shows, where a press commands something about it. */
  itemId?: ItemId;
}

/** A tile to press that says what its parts say. */
export const Card = ({ role = 'neutral', itemId, ...surface }: CardProps) => (
  <RoleProvider role={role}>
    <ListedItem id={itemId}>
      <CardSurface {...surface} />
    </ListedItem>
  </RoleProvider>
);

function CardSurface({
  children,
  narrationSuffix,
  narrationTextOverride,
  narrateCardRole = true,
  hideShadow = false,
  fillShadow = false,
  ...control
}: CardSurfaceProps) {
  const { t } = useTranslation('Card');
  // `inherit` takes the role from the provider in Card, which is why the surface is a component of
  // its own: in Card's body the hook would run outside that provider.
  const { border, text, background, shadow, dropShadow } = useColorTokens('inherit');
  // Empty until the children report their texts through the provider below.
  const [texts, setTexts] = useFacetState<readonly string[]>([]);
  // The override wins by `||`, so an empty string counts as none. With parts "Map" and "New", the
  // pieces are "Map", "New", the word for a button, then the suffix.
  const narrationText = useFacetMap(
    (override, parts, suffix) =>
      override || joinNarration([...parts, narrateCardRole && t('.narrationComponentTypeButton'), suffix]),
    [t, narrateCardRole],
    [useFacetWrap(narrationTextOverride), texts, useFacetWrap(narrationSuffix)],
  );
  return (
    <fast-div className="card">
      <fast-div className={joinClassNames('card-drop-shadow', dropShadow.base)} />
      <PressableBox
        {...control}
        narrationText={narrationText}
        soundEffectPressed={useSoundTokens('neutral').press}
        className={joinClassNames(
          'card-face',
          !hideShadow && !fillShadow && 'card-face-shrinking',
          border.interactive,
          text.interactive,
        )}
      >
        <FocusOutline />
        <CardNarrationProvider setNarrationTextState={setTexts}>{children}</CardNarrationProvider>
        {fillShadow && (
          <fast-div className={joinClassNames('card-fill', background.base, background.hover)} />
        )}
        {!hideShadow && <fast-div className={joinClassNames('card-shadow', shadow.base)} />}
      </PressableBox>
    </fast-div>
  );
}

/**
 * `narrationText` is required, as text in the children is not read out by itself. Pass false where
 * there is nothing to say.
 */
interface CardInformationProps {
  children?: ReactNode;
  innerRef?: RefObject<HTMLElement | null>;
  narrationText: FacetOr<string | false>;
}

/** The strip that tells what a card stands for. */
function Information({ children, innerRef, narrationText }: CardInformationProps) {
  // Reports to the nearest card, so the strip belongs inside one.
  useCardNarration(narrationText);
  const { border, background } = useColorTokens('inherit');
  return (
    <fast-div
      ref={innerRef}
      className={joinClassNames('card-information', border.base, background.base, background.hover)}
    >
      <Spacing size={2} />
      {children}
      <Spacing size={2} />
    </fast-div>
  );
}

Card.displayName = 'Card';
// Makes the strip available as `Card.Information`, next to the card whose role colours it.
Card.Information = Information;
