/*
 * Draws a panel that hands its role to everything on it and becomes interactive only where it can
 * be pressed or is marked focusable. Its narration belongs to a group around it, not to the
 * interactive element. The disabled state isn't passed on to that element either: it helps decide
 * whether the panel is interactive, and is asked again at each click.
 */
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { RoleProvider, useColorTokens, useComponentTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './surfacePanel.css';

export interface SurfacePanelProps extends InteractivePrimitiveProps {
  /** The colours of the panel and of what stands on it. */
  role?: RoleName;
  /** Without room above and below. */
  compact?: boolean;
  isTransparent?: FacetOr<boolean>;
  border?: boolean;
  /** Bordered above and below only. */
  indented?: boolean;
  /** Lets the focus stop on a panel that can't be pressed. */
  focusable?: FacetOr<boolean>;
  /**
   * Hides the outline only; the panel can take the focus all the same.
   */
  shouldDisplayFocus?: FacetOr<boolean>;
}

/** The framed ground that settings and form fields stand on. */
export function SurfacePanel({
  children,
  role = 'neutral',
  compact = false,
  isTransparent = false,
  border = false,
  indented = false,
  focusable = false,
  shouldDisplayFocus = true,
  narrationText = false,
  onClick,
  disabled = false,
  inputLegend = false,
  ...rest
}: SurfacePanelProps) {
  const colors = useColorTokens(role);
  const texture = useComponentTokens('panel', role).main;
  // Both kinds of border need the colour class, so either flag adds it. Texture classes are added
  // beside the background class and don't depend on isTransparent.
  const className = useMapped(
    (isClear) =>
      joinClassNames(
        'surface-panel',
        border && 'surface-panel-border',
        indented && 'surface-panel-indented',
        (border || indented) && colors.border.base,
        !isClear && colors.background.base,
        texture.base,
        texture.hover,
      ),
    [border, indented, colors, texture],
    [isTransparent],
  );

  // Belongs with the read of the current value in the click handler, which needs the state at the
  // time of the click and not that of the last render.
  useKeptCurrent(disabled);
  const canBePressed = onClick !== undefined;
  // focusable wins over disabled. A panel with onClick drops out once it is disabled, unless it is
  // focusable too; a panel with neither onClick nor focusable is never interactive.
  const isInteractive = useMapped(
    (isDisabled, isFocusable) => isFocusable || (canBePressed && !isDisabled),
    [canBePressed],
    [disabled, focusable],
  );
  // Compact, indented and textured panels each go without the bevel.
  const isBevelled = !compact && !indented && texture.base === undefined;
  // The group is given an empty text where there is no narration, and the element inside has its
  // own narration set to false, which leaves the group to speak for the panel. The remaining props
  // are spread last, but they can't undo the narration, click, disabled or legend handling,
  // because those four were taken out of them in the signature.
  return (
    <NarrationGroup text={useMapped((text) => text || '', [], [narrationText])}>
      <InteractivePrimitive.Maybe
        isInteractive={isInteractive}
        className={className}
        classNameFocused={focusOutlineClassName}
        narrationText={false}
        inputLegend={inputLegend}
        // not disabled itself: a focusable panel must take the focus even then
        onClick={(event) => {
          // A focusable panel still receives the press while it is disabled, and it is dropped
          // here.
          if (!currentValue(disabled)) onClick?.(event);
        }}
        {...rest}
      >
        <RoleProvider role={role}>
          {isBevelled && <LightingEffect effect="bevel" interactive={false} left={false} right={false} />}
          {!compact && <Spacing size={3} />}
          {children}
          {!compact && <Spacing size={3} />}
          <FocusOutline
            inset
            interactive={false}
            className="surface-panel-outline"
            disabled={useMapped((isShown) => !isShown, [], [shouldDisplayFocus])}
          />
        </RoleProvider>
      </InteractivePrimitive.Maybe>
    </NarrationGroup>
  );
}
