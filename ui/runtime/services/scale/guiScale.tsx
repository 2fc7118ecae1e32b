import { type ReactNode, useContext } from 'react';
import {
  createFacetContext,
  type FacetOr,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetUnwrap,
  useFacetWrap,
} from '../../facets/hooks';
import { type Facet, NO_VALUE } from '../../facets/values';
import { base1ScalePx, base2ScalePx, GuiScaleOption, remSizeOfScale } from './guiScaleRules';

const DEFAULT_REM_SIZE_PX = 10;

export const GuiScaleContext = createFacetContext<number>(GuiScaleOption.SCALING_100);
/** Pixels of one rem. */
export const RemSizeContext = createFacetContext<number>(DEFAULT_REM_SIZE_PX);
export const AccessibleGuiScaleContext = createFacetContext<boolean>(false);

const doNothing = () => {};

interface ScaledDocumentProps {
  guiScale: Facet<number>;
  /** Called after each scale that was written into the document. */
  onGuiScaleApplied?: () => void;
}

export interface GuiScaleProviderProps extends ScaledDocumentProps {
  accessibleGuiScale?: FacetOr<boolean>;
  children?: ReactNode;
}

/** Sizes the document by the GUI scale and hands the scale to everything below. */
export function GuiScaleProvider({
  guiScale,
  onGuiScaleApplied,
  accessibleGuiScale = false,
  children,
}: GuiScaleProviderProps) {
  return (
    <GuiScaleContext value={guiScale}>
      <RemSizeContext value={useFacetMap(remSizeOfScale, [], [guiScale])}>
        <AccessibleGuiScaleContext value={useFacetWrap(accessibleGuiScale)}>
          {/* before the children, whose effects measure: they must find the document scaled */}
          <ScaledDocument guiScale={guiScale} onGuiScaleApplied={onGuiScaleApplied} />
          {children}
        </AccessibleGuiScaleContext>
      </RemSizeContext>
    </GuiScaleContext>
  );
}

function ScaledDocument({ guiScale, onGuiScaleApplied = doNothing }: ScaledDocumentProps) {
  useFacetLayoutEffect(
    (scale) => {
      writeGuiScale(scale);
      onGuiScaleApplied();
    },
    [onGuiScaleApplied],
    [guiScale],
  );
  return null;
}

function writeGuiScale(scale: number): void {
  const remSize = `${remSizeOfScale(scale)}px`;
  document.documentElement.style.fontSize = remSize;
  const { style } = document.body;
  style.setProperty('--baseFontSize', remSize);
  style.setProperty('--base2Scale', `${base2ScalePx(scale)}px`);
  style.setProperty('--base2ScaleNeg', `-${base2ScalePx(scale)}px`);
  style.setProperty('--base1Scale', `${base1ScalePx(scale)}px`);
  style.setProperty('--base1ScaleNeg', `-${base1ScalePx(scale)}px`);
}

/** Renders again when the GUI scale changes: where a facet will do, take `useRemToPxFacet`. */
export function useRemToPx(rem: number): number {
  const remSize = useFacetUnwrap(useContext(RemSizeContext));
  return rem * (remSize === NO_VALUE ? DEFAULT_REM_SIZE_PX : remSize);
}

export const useRemToPxFacet = (rem: FacetOr<number>): Facet<number> =>
  useFacetMap((value, remSize) => value * remSize, [], [useFacetWrap(rem), useContext(RemSizeContext)]);
