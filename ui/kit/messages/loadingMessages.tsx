/*
 * Fills ArtMessage with texts and a picture for two cases: no connection, and a tab that could not
 * be loaded. The first lets its caller set the texts and can offer a button, which follows a facet
 * and may come and go while the message stands; the second has translated texts and no button.
 */
import errorArt from '#assets/error.png';
import noInternetArt from '#assets/no-internet-art.png';
import { UnwrapFacet } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { ArtMessage } from './artMessage';
import { type EmptyStateButton, EmptyStateMessage } from './emptyStateMessage';

interface NoInternetMessageProps {
  title?: FacetOr<string | undefined>;
  text?: FacetOr<string | undefined>;
  /**
   * Without the prop no button area is mounted; a facet that holds null or undefined leaves the
   * area empty until a record arrives.
   */
  button?: Facet<EmptyStateButton | null | undefined>;
  borderless?: boolean;
  /** Keeps the art small in every window. */
  disableResize?: boolean;
}

export function NoInternetMessage({
  title,
  text,
  button,
  borderless,
  disableResize,
}: NoInternetMessageProps) {
  // The translated title also replaces an empty string, since || is used below and not ??; text is
  // handed on as given.
  const { t } = useTranslation('PlayScreen.noInternetMessage');
  return (
    <ArtMessage
      borderless={borderless}
      title={useMapped((given) => given || t('.title'), [t], [title])}
      text={text}
      imgSrc={noInternetArt}
      hasSmallArt={disableResize}
    >
      {button && (
        <UnwrapFacet data={button}>
          {(record) => {
            if (!record) return null;
            const { text: label, ...settings } = record;
            return (
              <EmptyStateMessage.ButtonsWrapper>
                <EmptyStateMessage.Button {...settings}>{label}</EmptyStateMessage.Button>
              </EmptyStateMessage.ButtonsWrapper>
            );
          }}
        </UnwrapFacet>
      )}
    </ArtMessage>
  );
}

interface ErrorOnLoadingMessageProps {
  /** The tab's name as the player reads it. */
  tab: string;
  /**
   * Chooses the small art as well, being passed on as hasSmallArt.
   */
  borderless?: boolean;
}

export function ErrorOnLoadingMessage({ tab, borderless }: ErrorOnLoadingMessageProps) {
  const { t } = useTranslation('PlayScreen');
  return (
    <ArtMessage
      borderless={borderless}
      title={t('.errorOnLoadingTitle', [tab])}
      text={t('.errorOnLoadingText')}
      imgSrc={errorArt}
      hasSmallArt={borderless}
    />
  );
}
