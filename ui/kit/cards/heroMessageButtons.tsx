/*
 * Renders the buttons of a hero message in one of two frames: a column box under the text, or a
 * footer for narrow windows. Both take the same props, keep the role for their own colours and
 * pass the rest to a shared list. The list adds the spacing and, if asked, the spoken place of
 * each button.
 */
import { Fragment } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { placeInList } from '../shared/placeInList';
import './heroMessageButtons.css';

/**
 * Only these props may come from the caller, since the list sets the direction and the narration
 * suffix of each button itself.
 */
type HeroMessageButton = Pick<
  ButtonProps,
  'variant' | 'inputLegend' | 'onClick' | 'children' | 'gamepadAlias'
>;

export interface HeroMessageButtonsProps {
  buttons: readonly HeroMessageButton[];
  /** Has each button say its place among them. */
  shouldEnumerateButtons?: boolean;
  role: RoleName;
}

interface ButtonListProps extends Omit<HeroMessageButtonsProps, 'role'> {
  horizontal?: boolean;
}

/**
 * Returns a bare array without a wrapper, so the buttons and the spacings between them become
 * direct children of the frame that holds the list. An empty list renders nothing.
 */
function ButtonList({ buttons, shouldEnumerateButtons = false, horizontal = false }: ButtonListProps) {
  const { t } = useTranslation('HeroMessage');
  // Turns the zero-based index into a spoken place: with two buttons, index 1 is heard as "2 of
  // 2". Without enumeration the suffix is an empty string.
  const positionOf = (index: number) =>
    shouldEnumerateButtons ? t('.buttonPosition', placeInList(index, buttons.length)) : '';
  // The spacing goes before every button except the first, so three buttons get two spacings and
  // none stands at either end.
  return buttons.map((button, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a button belongs to its place
    <Fragment key={index}>
      {index > 0 && <Spacing size={3} />}
      <Button {...button} horizontal={horizontal} narrationSuffix={positionOf(index)} />
    </Fragment>
  ));
}

/** Under the text. */
export function HeroMessageButtons({ role, ...list }: HeroMessageButtonsProps) {
  const { background, border } = useColorTokens(role);
  return (
    <fast-div className={joinClassNames('hero-message-buttons', background.base, border.base)}>
      <ButtonList {...list} />
    </fast-div>
  );
}

/** Along the lower edge of a narrow window. */
export function HeroMessageFooter({ role, ...list }: HeroMessageButtonsProps) {
  // The insets go on the inner element around the buttons, so the background of the footer is not
  // narrowed by them. The bottom inset belongs here because HeroMessage drops its own in a narrow
  // window.
  const { right, bottom, left } = useSafeZone();
  return (
    <fast-div className={joinClassNames('hero-message-footer', useColorTokens(role).background.base)}>
      <LightingEffect role={role} effect="bevel" interactive={false} left={false} right={false} />
      <fast-div
        className="hero-message-footer-buttons"
        style={{ marginRight: `${right}px`, marginBottom: `${bottom}px`, marginLeft: `${left}px` }}
      >
        <ButtonList {...list} horizontal />
      </fast-div>
      <InputLegend.Space addSafeZone={false} />
    </fast-div>
  );
}
