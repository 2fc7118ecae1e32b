/*
 * Renders a pressable span with its text, a focus outline and an underline, which comes either
 * from a class or from an element of its own. The role decides the colours of both the text and
 * the line, as well as the sound of a press. Props that aren't taken out by name, such as
 * `onClick` and `disabled`, pass straight to the primitive.
 */
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens, useRawColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useJoinedNarration } from '../../shared/joinedNarration';
import './link.css';

/**
 * `gamepadAlias` isn't picked, so the alias can be set only through `__testAlias`.
 */
export interface LinkProps
  extends Pick<
    InteractivePrimitiveProps,
    'disabled' | 'onClick' | 'soundEffectPressed' | 'focusRefOverride' | 'data-testid'
  > {
  children: FacetOr<string>;
  /** Draws the line under the text itself, where the game's runtime can't. */
  withUnderlinePolyfill?: boolean;
  /**
   * A missing legend falls back to the translation of '.open'.
   */
  inputLegend?: FacetOr<string | undefined>;
  /** Read in the place of the text. */
  narrationText?: FacetOr<string | undefined>;
  /**
   * Comes last in the narration, after the text and the kind of control.
   */
  narrationSuffix?: FacetOr<string | undefined>;
  __testAlias?: InteractivePrimitiveProps['gamepadAlias'];
  role?: RoleName;
}

/** Words inside a text that can be pressed. */
export function Link({
  children,
  withUnderlinePolyfill = false,
  soundEffectPressed,
  inputLegend,
  narrationText,
  narrationSuffix,
  __testAlias,
  role = 'inherit',
  ...control
}: LinkProps) {
  const { t } = useTranslation('Link');
  const { text, highlight } = useColorTokens(role);
  // The drawn line gets its colour from an inline style, which needs the colour itself and not a
  // class name. The optional chaining leaves the colour unset where the role has no such token.
  const rawText = useRawColorTokens(role).text;
  return (
    <InteractivePrimitive
      {...control}
      tag="span"
      className={joinClassNames(
        'link',
        withUnderlinePolyfill ? 'link-with-line' : 'link-underlined',
        text.interactive,
        highlight.interactive,
      )}
      classNameFocused={joinClassNames(focusOutlineClassName, 'link-focused')}
      gamepadAlias={__testAlias}
      inputLegend={inputLegend ?? t('.open')}
      soundEffectPressed={useControlSound(soundEffectPressed, role, 'click')}
      narrationText={useJoinedNarration(
        narrationText ?? children,
        t('.narrationComponentType'),
        narrationSuffix,
      )}
    >
      <FocusOutline withoutBorders role={role} />
      <fast-text text={children} />
      {withUnderlinePolyfill && (
        <fast-span className="link-line" style={{ backgroundColor: rawText?.regular?.default }} />
      )}
    </InteractivePrimitive>
  );
}
