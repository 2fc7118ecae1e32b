/*
 * Shows the messages of one category in a virtual list, or an empty state when there are none. The
 * list gets two sections, recent and history, and asks the shared inbox data for more as the
 * player scrolls. For that, the scroll handler works with two refs: the scrolled element and the
 * position at the previous event. The list stands inside AcceptedInvitations, through which
 * accepted invitations reach telemetry.
 */
import { useContext, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { VirtualSectionList } from '#kit/lists/virtualSectionList';
import { MessageView } from '#menus/shared/messageView';
import { Spacing } from '#primitives/spacing';
import { useResetScrollOnRouteExit } from '#router/resetScrollOnRouteExit';
import { decodePathValue } from '#router/routePatterns';
import { InboxCategory, inboxFacet } from '#runtime/catalogue/messages';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouteParamsContext } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import type { InboxCategoryView } from '../messages/inboxCategories';
import { AcceptedInvitations } from './acceptedInvitations';
import { InboxEmptyState } from './inboxEmptyState';
import { InboxFeedbackButtons } from './inboxFeedbackButtons';
import { InboxListRow } from './inboxListItem';
import { useMessageActionTelemetry } from './inboxTelemetry';
import { passesLoadPoint } from './paging';
import { useIsUprightPhone } from './uprightPhone';
import './inboxSectionList.css';

interface InboxSectionListProps {
  data: Facet<InboxCategoryView>;
  category: string;
}

/** The messages of one category, the newer ones first. */
export function InboxSectionList({ data, category }: InboxSectionListProps) {
  // Both parts count: a category with nothing recent but some history still shows the list.
  const isEmpty = useFacetMap(({ recent, history }) => recent.length + history.length === 0, [], [data]);
  // The feedback buttons stand outside both mounts, so they stay whether or not there are
  // messages.
  return (
    <fast-div className="inbox-category">
      {category === InboxCategory.FEEDBACK && <InboxFeedbackButtons />}
      <Mount when={isEmpty}>
        <MessageView>
          <InboxEmptyState category={category} />
        </MessageView>
      </Mount>
      <Mount when={isEmpty} condition={false}>
        <Messages data={data} category={category} />
      </Mount>
    </fast-div>
  );
}

function Messages({ data, category }: InboxSectionListProps) {
  const { t } = useTranslation('InboxSectionList');
  // another category begins at its top; a message that was opened leads back to its place
  const isChosen = useFacetMap(
    ({ tab = '' }) => decodePathValue(tab) === category,
    [category],
    [useContext(RouteParamsContext)],
  );
  const scrollRef = useResetScrollOnRouteExit<HTMLElement>(isChosen);
  const recordAction = useMessageActionTelemetry();
  // Undefined until the first scroll event, so passesLoadPoint has to cope with having no earlier
  // position.
  const previousTop = useRef<number>(undefined);
  // Asks for this category only, not for the whole inbox.
  const loadMore = useFacetCallback(
    (inbox) => () => inbox.requestMessages(category),
    [category],
    [useSharedFacet(inboxFacet)],
  );
  const handleScroll = () => {
    const element = scrollRef.current;
    // The ref is empty while the list's element is not mounted.
    if (!element) return;
    const { scrollTop, scrollHeight, clientHeight } = element;
    if (passesLoadPoint({ scrollTop, scrollHeight, height: clientHeight }, previousTop.current)) loadMore();
    // Must come after the check, which compares two positions. Scrolling from 100 to 300 checks
    // 300 against 100 and then stores 300; storing first would compare 300 with itself.
    previousTop.current = scrollTop;
  };
  // Both sections are passed even when one of them is empty. `as const` keeps `role` a literal
  // type instead of a plain string.
  const sections = useFacetMap(
    ({ recent, history }) => [
      { title: t('.recent'), role: 'neutral' as const, data: recent },
      { title: t('.history'), role: 'neutral' as const, data: history },
    ],
    [t],
    [data],
  );
  // The row size is a fixed number, 9 rem on an upright phone and 7 otherwise, so a change to the
  // row's styles has to be matched here. The footer leaves room for the input legend below the
  // last row.
  return (
    <fast-div className="inbox-messages">
      <AcceptedInvitations onAccept={(message) => recordAction('AcceptInvite', message)}>
        <VirtualSectionList
          data={sections}
          rowSizeInRem={useIsUprightPhone() ? 9 : 7}
          renderItem={(row) => <InboxListRow item={row} />}
          footer={<InputLegend.Space extraSpace={<Spacing size={1} />} />}
          checkForDynamicScrollArea
          scrollRef={scrollRef}
          onScroll={handleScroll}
        />
      </AcceptedInvitations>
    </fast-div>
  );
}
