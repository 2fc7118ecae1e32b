/*
 * Runs the options of a list's posts or comments, from opening the menu to sending the request.
 * The list calls useStoryOptionDialogs once and its entries open the menu or the deletion question
 * through it; StoryPostOptions draws whichever dialog is visible. Both work on one shared subject,
 * so a single set of dialogs serves the whole list. Confirming a question first closes the
 * dialogs, then checks the latest status, and only then sends.
 */
import { useCallback, useMemo, useRef } from 'react';
import type { ModalVisibility } from '#controls/modal/modalManager';
import { ShowWhile } from '#kit/messages/showWhile';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useSendOnce } from '#menus/shared/sendOnce';
import { path } from '#router/routePatterns';
import {
  type StoryComment,
  type StoryPost,
  velkorsStoriesActionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useIsVelkorOwner } from '../preparation';
import { isAboutToEnd, isPosting } from '../statuses';
import { ConfirmDeleteStoryModal, ConfirmNotifyStoryModal } from './storyDialogs';
import { StoryPostOptionsModal } from './storyPostOptionsModal';

type Item = StoryPost | StoryComment;

export interface StoryOptionDialogs<I extends Item> {
  menu: ModalVisibility;
  /** The question before a deletion. */
  deletion: ModalVisibility;
  /** What they were opened for, wherever it is in the list by now. */
  subject: Facet<I>;
  list: Facet<readonly I[]>;
  openMenu(item: I): void;
  askToDelete(item: I): void;
}

/** For all posts or comments of a list. */
export function useStoryOptionDialogs<I extends Item>(list: Facet<readonly I[]>): StoryOptionDialogs<I> {
  const menu = StoryPostOptionsModal.useModal();
  const deletion = ConfirmDeleteStoryModal.useModal();
  const [opened, setOpened] = useFacetState<I>(NO_VALUE);
  // Looks the opened item up again by id, so that its statuses stay up to date while a dialog
  // stands. If it has left the list, the copy from the time of opening remains, and the dialogs
  // still have something to refer to.
  const subject = useFacetMap(
    (item, items) => items.find(({ id }) => id === item.id) ?? item,
    [],
    [opened, list],
  );
  // Keeps the same object between renders as long as its parts are the same, so that entries which
  // depend on it have no needless change to follow.
  return useMemo(() => {
    const openFor = (dialog: ModalVisibility) => (item: I) => {
      // The subject has to be set before the dialog is shown, or the dialog would begin with the
      // item of the previous opening, or with none.
      setOpened(item);
      dialog.show();
    };
    return { menu, deletion, subject, list, openMenu: openFor(menu), askToDelete: openFor(deletion) };
  }, [menu, deletion, subject, list, setOpened]);
}

interface StoryPostOptionsProps<I extends Item> {
  isComment?: boolean;
  dialogs: StoryOptionDialogs<I>;
  onDelete(item: I): void;
}

/** What the player can do about a post or comment, and the questions that follow. */
export function StoryPostOptions<I extends Item>({
  isComment = false,
  dialogs,
  onDelete,
}: StoryPostOptionsProps<I>) {
  const { menu, deletion, subject, list } = dialogs;
  const [notifyOnce] = useSendOnce(list);
  const [deleteOnce] = useSendOnce(list);
  // Ids whose deletion has been asked for here. They are never taken out, even after a failure, so
  // an id in the set doesn't by itself mean that the item is gone.
  const deleted = useRef(new Set<string>());
  const notice = ConfirmNotifyStoryModal.useModal();
  const { push } = useRouterApi();
  // The menu stays visible while a question stands, since choosing an option only shows the
  // question. Ending a question must therefore hide all three, or the player would land back in
  // the menu.
  const closeAll = useCallback(() => {
    for (const dialog of [deletion, notice, menu]) dialog.hide();
  }, [deletion, notice, menu]);
  const notifyOwner = useFacetCallback(
    (current, actions) => () => {
      closeAll();
      // Checked after closing, so that a second confirmation still takes the dialogs away although
      // it sends nothing.
      if (isPosting(current.reportToClubOwnerStatus)) return;
      notifyOnce(
        () => actions.reportToClubOwner(current.id, 'parentId' in current ? current.parentId : ''),
        current.id,
      );
    },
    [closeAll, notifyOnce],
    [subject, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  // Confirms a deletion against the current item and the current list, not against what they were
  // when the question was opened.
  const remove = useFacetCallback(
    (current, items) => () => {
      closeAll();
      const { id, deleteStatus } = current;
      // it may have gone while the player was asked again
      const isGone = deleted.current.has(id) && !items.some((item) => item.id === id);
      // An item that has left the list keeps its old deleteStatus in the subject, so the status
      // alone can't stop a second deletion. Say "a" was deleted and has gone: it is in the set and
      // not in the list, so nothing is sent. Had the deletion failed, "a" would still be listed
      // and could be tried again.
      if (isGone || isAboutToEnd(deleteStatus)) return;
      deleted.current.add(id);
      deleteOnce(() => onDelete(current), id);
    },
    [closeAll, deleteOnce, onDelete],
    [subject, list],
  );
  const openReport = useFacetCallback(
    ({ id }, velkorId) =>
      () => {
        // Only the menu needs hiding here, because a report is chosen straight from it and has no
        // question in between.
        menu.hide();
        push(
          path`/velkors-stories-report-feed-item/${isComment ? 'comment' : 'story'}/${velkorId}?postId=${id}`,
        );
      },
    [push, menu, isComment],
    [subject, useRouteVelkorId()],
  );
  const isAuthor = useFacetMap(
    ({ authorZuid }, { userZuid }) => authorZuid === userZuid,
    [],
    [subject, useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  const isVelkorOwner = useIsVelkorOwner();
  // An item without isEvent, or an event that hasn't loaded yet, is treated as an ordinary entry.
  // Once this turns true, the menu withholds the report, and deletion too unless the player owns
  // the Velkor.
  const isEvent = useFacetMap(
    (current) => 'isEvent' in current && current.isEvent && current.isEventLoaded,
    [],
    [subject],
  );
  // or the menu would open empty
  useKeptCurrent(isAuthor, isVelkorOwner, isEvent);
  return (
    <>
      <ShowWhile is={menu.isVisible}>
        <StoryPostOptionsModal.Component
          isAuthor={isAuthor}
          isVelkorOwner={isVelkorOwner}
          isEvent={isEvent}
          isCommentOptions={isComment}
          onClose={menu.hide}
          onDelete={deletion.show}
          onNotify={notice.show}
          onReport={openReport}
        />
      </ShowWhile>
      <ShowWhile is={deletion.isVisible}>
        <ConfirmDeleteStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={remove}
          onCancel={closeAll}
        />
      </ShowWhile>
      <ShowWhile is={notice.isVisible}>
        <ConfirmNotifyStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={notifyOwner}
          onCancel={closeAll}
        />
      </ShowWhile>
    </>
  );
}
