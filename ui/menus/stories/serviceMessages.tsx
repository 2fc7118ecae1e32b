import { type ComponentType, type PropsWithChildren, useEffect, useRef } from 'react';
import errorArt from '#assets/generic-error-art.png';
import noInternetArt from '#assets/no-internet-art.png';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { TabContent } from '#kit/controls/tabs/tabPanel';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { FirstMatch } from '#kit/shared/firstMatch';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/** Stands in the place of what members have written while the device is offline. */
export function VelkorsStoriesNoInternetMessage() {
  const { t } = useTranslation('VelkorsStories');
  return (
    <EmptyStateMessage
      title={t('.messages.title')}
      text={t('.messages.noInternetBody')}
      imgSrc={noInternetArt}
      imgClass={useEmptyStateImageClass()}
    />
  );
}

const RETRY_ALIAS = 'velkors-stories-retry';

/** The message leaves while the service tries again: if it has to come back, so does the focus. */
function useRetry(retry: () => void): () => void {
  const setFocus = useSetFocusWhenPossible();
  const isRetrying = useRef(false);
  useEffect(
    () => () => {
      if (isRetrying.current) setFocus(RETRY_ALIAS);
    },
    [setFocus],
  );
  return () => {
    isRetrying.current = true;
    retry();
  };
}

interface VelkorsStoriesUnknownErrorMessageProps {
  /** What could not be loaded. */
  pageName?: FacetOr<string>;
  /** Tries again. */
  onClick(): void;
}

/** Stands in the place of what the service did not send. */
export function VelkorsStoriesUnknownErrorMessage({
  pageName = '',
  onClick,
}: VelkorsStoriesUnknownErrorMessageProps) {
  const { t } = useTranslation('VelkorsStories');
  return (
    <EmptyStateMessage
      title={useFacetMap(
        (name) => (name ? t('.messages.titleWithArg', [name]) : t('.messages.title')),
        [t],
        [useFacetWrap(pageName)],
      )}
      text={t('.messages.unknownErrorBody')}
      imgSrc={errorArt}
      imgClass={useEmptyStateImageClass()}
      buttons={[
        {
          text: t('.messages.button'),
          inputLegend: t('.messages.button'),
          gamepadAlias: RETRY_ALIAS,
          onClick: useRetry(onClick),
        },
      ]}
    />
  );
}

interface ServiceContentProps extends VelkorsStoriesUnknownErrorMessageProps {
  hasFailed: Facet<boolean>;
  /** Holds the message in the grid. */
  Row?: ComponentType<PropsWithChildren>;
}

/**
 * What the service has sent, or in its place a row of the grid that says why there is nothing. The player finds it again
 * as they had left it, for the connection may be gone only for a moment.
 */
export function ServiceContent({
  hasFailed,
  Row = MiddleColumn,
  children,
  ...message
}: PropsWithChildren<ServiceContentProps>) {
  const isOffline = useFacetMap(({ isOnline }) => !isOnline, [], [useSharedFacet(deviceInformationFacet)]);
  return (
    <>
      <FirstMatch
        cases={[
          [
            isOffline,
            <Row key="offline">
              <VelkorsStoriesNoInternetMessage />
            </Row>,
          ],
          [
            hasFailed,
            <Row key="failed">
              <VelkorsStoriesUnknownErrorMessage {...message} />
            </Row>,
          ],
        ]}
      />
      <TabContent
        isCurrent={useFacetMap((...obstacles) => !obstacles.includes(true), [], [isOffline, hasFailed])}
      >
        {children}
      </TabContent>
    </>
  );
}
