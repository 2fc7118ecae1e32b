/*
 * Renders the message that takes the place of the grid. An empty gallery has a layout of its own,
 * built around the capture hint for the player's platform. The other reasons share one component,
 * whose props are looked up by error type; two of them add a button, one leading to the sign-in
 * and one starting another attempt to load.
 */
import loadErrorArt from '#assets/gallery-load-error.png';
import noShowcaseableArt from '#assets/no-showcaseable.png';
import signedOutArt from '#assets/signed-out-art.png';
import { EmptyStateMessage, type EmptyStateMessageProps } from '#kit/messages/emptyStateMessage';
import { useImageBreakpoint } from '#kit/shared/imageBreakpoint';
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useCaptureScreenshotInfo } from './captureScreenshotInfo';
import { ScreenshotGalleryErrorType } from './galleryErrorType';
import './screenshotGalleryError.css';

/** Says why there are no screenshots, and offers what can be done. */
export const ScreenshotGalleryError = ({ errorType }: { errorType: ScreenshotGalleryErrorType }) =>
  errorType === ScreenshotGalleryErrorType.EmptyGallery ? (
    <EmptyGallery />
  ) : (
    <ErrorMessage errorType={errorType} />
  );

/**
 * Title, icon and text arrive in one facet, so they change together. The icon is an element and
 * not an image source, which is why the message is assembled from its parts here.
 */
const EmptyGallery = () => (
  <UnwrapFacet data={useCaptureScreenshotInfo()}>
    {({ title, icon, text }) => (
      <EmptyStateMessage.Wrapper>
        <EmptyStateMessage.Title>{title}</EmptyStateMessage.Title>
        <Spacing size={4} />
        {icon}
        <Spacing size={4} />
        <EmptyStateMessage.Text>{text}</EmptyStateMessage.Text>
      </EmptyStateMessage.Wrapper>
    )}
  </UnwrapFacet>
);

function ErrorMessage({ errorType }: { errorType: ScreenshotGalleryErrorType }) {
  const { t } = useTranslation('ScreenshotGalleryError');
  const { push } = useRouterApi();
  // Affects only the class of the picture; the wording and the buttons stay the same.
  const isSmall = useImageBreakpoint({ wide: 8, narrow: 6, width: 260 });
  const retry = useFacetCallback(
    (gallery) => () => {
      // Clearing comes before the new attempt, so that it cannot wipe out an error which that
      // attempt reports.
      gallery.clearLoadGalleryError();
      gallery.retryLoadGallery();
    },
    [],
    [useSharedFacet(screenshotGalleryFacet)],
  );
  // Gives a list because the message takes several buttons, though each message here has at most
  // one. The label serves as the input legend too.
  const button = (label: string, variant: 'primary' | 'secondary', onClick: () => void) => [
    { text: label, inputLegend: label, variant, onClick },
  ];
  // EmptyGallery and NoError have no entry: the first is handled before this component is chosen,
  // and for the second the container shows the grid. The keys are optional, so a new error type
  // without an entry still compiles, but its message would have neither title nor text.
  const messages: { readonly [E in ScreenshotGalleryErrorType]?: EmptyStateMessageProps } = {
    [ScreenshotGalleryErrorType.NoShowcaseable]: {
      imgSrc: noShowcaseableArt,
      title: t('.noShowcaseableTitle'),
      text: t('.noShowcaseableMessage'),
    },
    [ScreenshotGalleryErrorType.NotSignedIn]: {
      imgSrc: signedOutArt,
      title: t('.notLoggedInTitle'),
      text: t('.notLoggedInMessage'),
      buttons: button(t('.signInWithOrvanta'), 'primary', () => push(signInPath('ProfileScreen_ZirvoUI'))),
    },
    [ScreenshotGalleryErrorType.LoadError]: {
      imgSrc: loadErrorArt,
      title: t('.loadErrorTitle'),
      text: t('.loadErrorMessage'),
      buttons: button(t('.tryAgain'), 'secondary', retry),
    },
  };
  return (
    <EmptyStateMessage
      {...messages[errorType]}
      imgClass={isSmall ? 'screenshot-gallery-art-small' : 'screenshot-gallery-art'}
    />
  );
}
