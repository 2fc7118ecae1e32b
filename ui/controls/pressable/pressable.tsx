/*
 * Dresses a pressable box in the colours, textures, sounds, outline and lighting of one variant.
 * The tokens are looked up first, and whether they hold a texture for the surface or for its
 * border decides which classes and effects apply. The narration is settled once and goes both to
 * the box and to a second interactive element inside it, through which a disabled surface can
 * still be focused and heard.
 */
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import {
  FocusOutline,
  focusOutlineClassName,
  LightingEffect,
  type LightingEffectProps,
  OutlineLayer,
} from '#primitives/layoutPrimitives';
import { useReachableWhileDisabled } from '#primitives/reachableWhileDisabled';
import { Mount } from '#runtime/facets/components';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens, useComponentTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { PressableBox, type PressableBoxProps } from './pressableBox';
import './pressable.css';

/**
 * The two omitted props are worked out here and can't be passed through to the box. className
 * returns below with another target, the face; classes for the box go into containerClassName.
 */
export interface PressableProps extends Omit<PressableBoxProps, 'classNamePressed' | 'className'> {
  /** The role whose colours, sounds and textures dress the surface. */
  variant: RoleName;
  /** The face stands above a strip of shadow and sinks into it when pressed. */
  isElevated?: boolean;
  /**
   * Holds an elevated face up during a press; the box still gets its pressed state.
   */
  shouldNotDepressWhenPressed?: boolean;
  /** Takes an equal share of its row. */
  horizontal?: boolean;
  /** Of the face, in rem; a label with many lines makes it higher. */
  height?: number;
  reflection?: LightingEffectProps['effect'];
  /**
   * Spread after the other lighting props, so whatever it sets wins over reflection, the variant
   * and the disabled state.
   */
  reflectionConfig?: LightingEffectProps;
  /** Frames the raised face only, not the shadow under it. */
  focusStateOnElevatedFace?: boolean;
  /** Of the face. */
  className?: string;
  containerClassName?: string;
  classNameElevated?: string;
  classNameElevatedAndPressed?: string;
}

/** The raised surface that buttons are made of. */
export function Pressable({
  variant,
  isElevated = false,
  shouldNotDepressWhenPressed = false,
  horizontal = false,
  height,
  reflection,
  reflectionConfig,
  focusStateOnElevatedFace = false,
  className,
  containerClassName,
  classNameElevated = 'pressable-elevated',
  classNameElevatedAndPressed = 'pressable-sunken',
  narrationText,
  getNarrationText,
  children,
  ...props
}: PressableProps) {
  const { text, background, shadow, border } = useColorTokens(variant);
  const texture = useComponentTokens('pressable', variant);
  // A surface texture takes the place of the background, the shadow and the lighting, and also
  // rules out the elevated and sunken classes. A border texture is judged separately and replaces
  // only the border colours and the plain focus outline.
  const hasTexture = texture.main.interactive !== undefined;
  const hasBorderTexture = texture.border.interactive !== undefined;

  // Passes on just one of the two, with narrationText first. false is not undefined, so a caller
  // that asks for silence gets it even when getNarrationText is given too.
  const narration = narrationText === undefined ? { getNarrationText } : { narrationText };
  // A disabled surface is a stop for the focus only if it has something to say. With nothing but
  // getNarrationText, an empty string takes the place of the text: the function is not called
  // here, and anything other than false counts as speech. With neither prop the value is false and
  // the surface stays out of reach.
  const isReachable = useMapped(
    (isReachableWhileDisabled, spoken) => isReachableWhileDisabled && spoken !== false,
    [],
    [useReachableWhileDisabled(props.disabled), narrationText ?? (getNarrationText ? '' : false)],
  );
  const outline = hasBorderTexture ? (
    <OutlineLayer role={variant} className={texture.border.interactive} hasTexture />
  ) : (
    <FocusOutline role={variant} />
  );
  // The same outline is placed twice below, in the narration element and directly in the box, so
  // the frame looks alike whichever of them holds the focus.
  const focusBorder = focusStateOnElevatedFace ? (
    <fast-div className="pressable-face-outline">{outline}</fast-div>
  ) : (
    outline
  );

  // The sounds must follow the spread of props, or the caller's raw values would replace the ones
  // resolved for the variant. The sunken class needs an elevated surface with no texture and no
  // wish to stay up; otherwise the box gets no class for the press. The narration element is given
  // no onClick, so pressing it does nothing, and its input legend is turned off.
  return (
    <PressableBox
      {...props}
      {...narration}
      className={joinClassNames(
        text.interactive,
        texture.main.interactive,
        isElevated && !hasTexture && classNameElevated,
        horizontal && 'pressable-horizontal',
        !hasTexture && shadow.interactive,
        hasBorderTexture ? 'pressable-framed' : border.interactive,
        containerClassName,
      )}
      classNamePressed={
        isElevated && !hasTexture && !shouldNotDepressWhenPressed ? classNameElevatedAndPressed : undefined
      }
      soundEffectHovered={useControlSound(props.soundEffectHovered, variant, 'hover')}
      soundEffectFocused={useControlSound(props.soundEffectFocused, variant, 'focus')}
      soundEffectPressed={useControlSound(props.soundEffectPressed, variant, 'press')}
    >
      <Mount when={isReachable}>
        <InteractivePrimitive
          {...narration}
          className="pressable-narration"
          classNameFocused={focusOutlineClassName}
          inputLegend={false}
          tooltip={props.tooltip}
        >
          {focusBorder}
        </InteractivePrimitive>
      </Mount>
      {focusBorder}
      <fast-div
        className={joinClassNames('pressable-face', className, !hasTexture && background.interactive)}
        style={height === undefined ? undefined : { minHeight: `${height}rem` }}
      >
        <LightingEffect
          effect={reflection}
          role={variant}
          disabled={hasTexture || props.disabled}
          {...reflectionConfig}
        />
        <fast-div className="pressable-content">{children}</fast-div>
      </fast-div>
    </PressableBox>
  );
}
