/*
 * Shows the inbox message that the path names, or a panel with an error picture when the inbox
 * doesn't hold it. The shared inbox and the path's parameters are joined into one message facet,
 * and the title, the content and the panel all derive from it. The page therefore follows the
 * inbox while it is open: a message that disappears from it swaps the content for the panel and
 * changes the title.
 */
import errorImage from '#assets/ErrorImage.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { ArtMessage } from '#kit/messages/artMessage';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { newForEachVisit } from '#router/newForEachVisit';
import { decodePathValue } from '#router/routePatterns';
import { inboxFacet } from '#runtime/catalogue/messages';
import { Mount, With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { findMessage } from './findMessage';
import { MessageDetailsContent } from './messageDetailsContent';

/** One message of the inbox, with all that can be done about it. */
export const InboxMessageDetailsRoute = newForEachVisit(() => {
  const { t } = useTranslation('InboxMessageDetailsRoute');
  // Both parameters are decoded before the search, since they are compared with the plain ids of
  // the messages. A missing `instanceId` has to stay undefined, because that is what makes
  // `findMessage` take the latest delivery; an empty text would be searched for as an id.
  const message = useFacetMap(
    ({ inboxMessages }, { messageId = '', instanceId }) =>
      findMessage(
        inboxMessages,
        decodePathValue(messageId),
        instanceId === undefined ? undefined : decodePathValue(instanceId),
      ),
    [],
    [useSharedFacet(inboxFacet), useRouteParams()],
  );
  const isMissing = useFacetMap((found) => found === undefined, [], [message]);
  const title = useFacetMap((isGone) => t(isGone ? '.inbox' : '.details'), [t], [isMissing]);
  return (
    <Overlay>
      <NavigationBarLayout
        gamepadAlias="inbox-message-details-route"
        narrationText={title}
        onBackButton={useRouterApi().goBack}
        center={<Text type="header5A">{title}</Text>}
        footer={<InputLegend.Space addSafeZone={false} extraSpace={<Spacing size={1} />} />}
      >
        <With data={message}>{(found) => <MessageDetailsContent message={found} />}</With>
        <Mount when={isMissing}>
          <MessageNotFoundPanel />
        </Mount>
      </NavigationBarLayout>
    </Overlay>
  );
});

/**
 * Its keys are looked up under `InboxMessageDetailsError`, so `.details` here is a different entry
 * from the `.details` that the route uses as its title.
 */
function MessageNotFoundPanel() {
  const { t } = useTranslation('InboxMessageDetailsError');
  return (
    <Grid>
      <MiddleColumn>
        <Spacing size={4} />
        <ArtMessage title={t('.couldntFind')} text={t('.details')} imgSrc={errorImage} />
      </MiddleColumn>
    </Grid>
  );
}
