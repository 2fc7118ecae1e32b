/*
 * Lays out a notice strip whose focus, height and spoken text depend on whether it holds anything
 * to press. Links report themselves through a context and raise a shared count; that count and the
 * presence of `onClose` feed one facet, from which the minimum height, the focus target and the
 * narration follow. Separately, the measured height of the content switches the roomier style on.
 * The role is provided above the strip, so that colours and sounds inside can be asked for as
 * 'inherit'.
 */
import { type ReactNode, useMemo, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { Text, type TextProps } from '#primitives/text';
import { useFacetMap, useFacetRef, useFacetState } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup, useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens, useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { FocusLayer, type FocusLayerProps } from '../../shared/focusLayer';
import { readMarkedTexts } from '../../shared/narrationAttributes';
import { BannerCloseButton } from './bannerCloseButton';
import { BannerLink, BannerLinkContext } from './bannerLink';
import './banner.css';

const BannerText = ({ children, align = 'center' }: Pick<TextProps, 'children' | 'align'>) => (
  <Text type="body" role="inherit" align={align} shouldNarrate>
    {children}
  </Text>
);

const BannerIcon = ({ children }: { children: ReactNode }) => (
  <fast-div className="banner-slot banner-icon">{children}</fast-div>
);

interface BannerFocusTargetProps extends Pick<FocusLayerProps, 'when' | 'getNarrationText'> {
  __testAlias?: FocusLayerProps['gamepadAlias'];
}

/** Lets players who have the page read aloud reach a banner that has nothing to press. */
const BannerFocusTarget = ({ __testAlias, ...layer }: BannerFocusTargetProps) => (
  <FocusLayer {...layer} gamepadAlias={__testAlias} soundEffectPressed={useSoundTokens('inherit').click} />
);

interface BannerProps {
  children?: ReactNode;
  role: RoleName;
  icon?: ReactNode;
  /** Adds the button that closes the banner. */
  onClose?: () => void;
  __testAlias?: FocusLayerProps['gamepadAlias'];
  'close-button-test-id'?: string;
}

/** A notice across the width of its place. */
export const Banner = ({ role, ...banner }: BannerProps) => (
  <RoleProvider role={role}>
    <BannerStrip role={role} {...banner} />
  </RoleProvider>
);

/**
 * Stands apart from `Banner` because `useColorTokens('inherit')` depends on a provider further up;
 * called in `Banner` itself, it would miss the role that is set there.
 */
function BannerStrip({
  children,
  role,
  icon,
  onClose,
  __testAlias,
  'close-button-test-id': closeButtonTestId,
}: BannerProps) {
  const { t } = useTranslation('Banner');
  const typeName = t('.narrationComponentTypeTextBox');
  const { background, text } = useColorTokens('inherit');
  const stripRef = useRef<HTMLElement>(null);
  const contentRef = useRef<HTMLElement>(null);
  // A boolean instead of the function, so that a new `onClose` on a later render doesn't renew the
  // mapped facet or the links' context value.
  const canClose = onClose !== undefined;
  // Links raise this in their effects, after they have rendered, so the strip starts out as if it
  // had none.
  const [linkCount, setLinkCount] = useFacetState(0);
  const isInteractive = useFacetMap((count) => canClose || count > 0, [canClose], [linkCount]);

  const minHeight = useFacetMap((hasControls) => (hasControls ? 3.2 : 2.8), [], [isInteractive]);
  // The ref lets the size observer compare with the current pixel height. If a rem is 10 px,
  // 2.8rem are 28 px: content of 29 px stays compact, 30 px turns spacious.
  const minHeightPx = useFacetRef(useRemToPxFacet(minHeight), 0);
  const [isSpacious, setIsSpacious] = useFacetState(false);
  // a pixel more may come from rounding
  useObserveElementRect(contentRef, ({ height }) => setIsSpacious(height > minHeightPx.current + 1));

  // Gathers the texts when called, so it reads what the strip holds at that moment. The type name
  // is added unless there is surely something to press; a facet without a value counts as nothing.
  const readContent = () => {
    const content = readMarkedTexts(stripRef.current);
    return isInteractive.get() === true ? content : joinWithPauses([content, typeName]);
  };
  const isNarrationEnabled = useIsNarrationEnabled();
  // or the focus of a new screen would rest here, where there is nothing to press
  const isPassedBy = useFacetMap(
    (hasControls) => !hasControls && !isNarrationEnabled,
    [isNarrationEnabled],
    [isInteractive],
  );
  // Links read this object from the context; without the memo, each render of the strip would make
  // them render again.
  const links = useMemo(
    () => ({
      linkCount,
      setLinkCount,
      linkNarrationSuffix: canClose ? t('.closeButtonNarrationHint', [typeName]) : undefined,
    }),
    [linkCount, setLinkCount, canClose, t, typeName],
  );
  // With controls, the landmark is enabled and the strip's own focus target is off. Without them,
  // the target takes the focus while narration is on; with narration off, the landmark is disabled
  // as well.
  return (
    <Landmark containerRef={stripRef} disabled={isPassedBy}>
      <fast-div
        ref={stripRef}
        className={useFacetMap(
          (hasRoom) => joinClassNames('banner', hasRoom && 'banner-spacious', background.base, text.base),
          [background, text],
          [isSpacious],
        )}
      >
        <BannerFocusTarget
          when={useFacetMap(
            (hasControls) => isNarrationEnabled && !hasControls,
            [isNarrationEnabled],
            [isInteractive],
          )}
          getNarrationText={readContent}
          __testAlias={__testAlias}
        />
        <NarrationGroup getText={readContent}>
          {icon && <BannerIcon>{icon}</BannerIcon>}
          <fast-div
            ref={contentRef}
            className="banner-content"
            style={{ minHeight: useFacetMap((height) => `${height}rem`, [], [minHeight]) }}
          >
            <BannerLinkContext value={links}>{children}</BannerLinkContext>
          </fast-div>
          {onClose && <BannerCloseButton role={role} onClick={onClose} data-testid={closeButtonTestId} />}
        </NarrationGroup>
      </fast-div>
    </Landmark>
  );
}
Banner.Text = BannerText;
Banner.Link = BannerLink;
