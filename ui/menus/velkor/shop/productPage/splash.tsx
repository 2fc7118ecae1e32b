/*
 * Draws the head of a sales page: title, text, an optional title image and button, and a large
 * picture where the window is wide enough. The button is a component of its own, which picks its
 * colours and swaps itself for a spinner while loading. It also receives the splash's title and
 * text, because the narration of the button has to tell what is being sold.
 */
import splashPicture from '#assets/velkors-splash.png';
import titlePicture from '#assets/velkors-title.png';
import { Button } from '#controls/button/button';
import { PixelImage } from '#kit/icons/pixelImage';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { Image, LoadingSpinner } from '#primitives/image';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import './splash.css';

export interface SplashButtonProps {
  text: FacetOr<string>;
  onClick(): void;
  /** Whose colours it has. */
  tokenCollection?: 'velkors' | 'zodired';
  gamepadAlias?: string;
  /**
   * Only an unwrapped true brings the spinner; left out, it counts as false.
   */
  isLoading?: FacetOr<boolean>;
  'data-testid'?: string;
}

interface SplashProps {
  title: string;
  text: string;
  showVelkorsTitleImage?: boolean;
  /**
   * Without these props both the button and the gap above it are left out.
   */
  buttonProps?: SplashButtonProps;
}

/** The head of a page that sells something. */
export function Splash({ title, text, showVelkorsTitleImage = false, buttonProps }: SplashProps) {
  const { background, border, text: textColor } = useColorTokens('informative');
  return (
    <fast-div className={joinClassNames('splash', background.base, border.base, textColor.base)}>
      <fast-div className="splash-box">
        <LightingEffect interactive={false} role="informative" />
        {showVelkorsTitleImage && <PixelImage src={titlePicture} minWidth={121} minHeight={26} />}
        <Text type="header4B" role="informative">
          {title}
        </Text>
        <Spacing size={3} />
        <Text type="body" role="informative">
          {text}
        </Text>
        {buttonProps && (
          <>
            <Spacing size={5} />
            <SplashButton {...buttonProps} title={title} splashText={text} />
          </>
        )}
      </fast-div>
      {!useIsNarrowWindow(70) && (
        <fast-div className="splash-picture">
          <Image src={splashPicture} aspectRatio={Image.AspectRatio['16:9']} imageRendering="pixelated" />
        </fast-div>
      )}
    </fast-div>
  );
}

/**
 * Here text is the button's label and splashText the paragraph of the splash. The rest object
 * carries onClick, the gamepad alias and the test id on to Button, while isLoading and
 * tokenCollection are used up here.
 */
function SplashButton({
  text,
  tokenCollection,
  isLoading = false,
  title,
  splashText,
  ...button
}: SplashButtonProps & { title: string; splashText: string }) {
  const { t } = useTranslation('Splash');
  // The splash has a single button, so its place is always given as 1 of 1.
  const narrationPrefix = useJoinedNarration(text, t('.enumeration', ['1', '1']));
  // A missing tokenCollection falls to the zodired colours. While loading, the spinner stands in
  // for the whole button, so nothing can be pressed and the button's alias is not mounted. The
  // fixed props come after the spread and would win over equally named ones in it.
  return (
    <SemanticTokenCollectionProvider
      collection={tokenCollection === 'velkors' ? velkorTokenCollection : zodiredTokenCollection}
    >
      {useFacetUnwrap(isLoading) === true ? (
        <LoadingSpinner />
      ) : (
        <Button
          {...button}
          variant="primary"
          inputLegend={t('.select')}
          narrationPrefix={narrationPrefix}
          narrationSuffix={joinNarration([title, t('.role'), splashText])}
        >
          {text}
        </Button>
      )}
    </SemanticTokenCollectionProvider>
  );
}
