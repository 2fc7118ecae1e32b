import { useCallback } from 'react';
import type { ModalVisibility } from '#controls/modal/modalManager';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useIsVelkorOwner } from '#menus/shared/velkorRights';
import { path } from '#router/routePatterns';
import {
  type StoryComment,
  type StoryPost,
  velkorsStoriesActionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { ConfirmDeleteStoryModal, ConfirmNotifyStoryModal } from './storyDialogs';
import { StoryPostOptionsModal } from './storyPostOptionsModal';

interface StoryOptionDialogs {
  menu: ModalVisibility;
  /** The question before a deletion. */
  deletion: ModalVisibility;
}

/** For the buttons that open them. */
export const useStoryOptionDialogs = (): StoryOptionDialogs => ({
  menu: StoryPostOptionsModal.useModal(),
  deletion: ConfirmDeleteStoryModal.useModal(),
});

type Item = StoryPost | StoryComment;

/** What the dialogs were opened for: while they are, another one may take its place in the list. */
function useSubject<I extends Item>(item: Facet<I>, { menu, deletion }: StoryOptionDialogs): Facet<I> {
  const [subject, setSubject] = useFacetState<I>(NO_VALUE);
  useFacetEffect(
    (current, isMenuOpen, isDeletionOpen) => {
      if (!isMenuOpen && !isDeletionOpen) setSubject(current);
    },
    [setSubject],
    [item, menu.isVisible, deletion.isVisible],
  );
  return subject;
}

interface StoryPostOptionsProps<I extends Item> {
  /** What they are about. */
  item: Facet<I>;
  isComment?: boolean;
  dialogs: StoryOptionDialogs;
  onDelete(item: I): void;
}

/** What the player can do about a post or comment, and the questions that follow. */
export function StoryPostOptions<I extends Item>({
  item,
  isComment = false,
  dialogs,
  onDelete,
}: StoryPostOptionsProps<I>) {
  const { menu, deletion } = dialogs;
  const notice = ConfirmNotifyStoryModal.useModal();
  const subject = useSubject(item, dialogs);
  const { push } = useRouterApi();
  const closeAll = useCallback(() => {
    for (const dialog of [deletion, notice, menu]) dialog.hide();
  }, [deletion, notice, menu]);
  const notifyOwner = useFacetCallback(
    (current, actions) => () => {
      closeAll();
      actions.reportToClubOwner(current.id, 'parentId' in current ? current.parentId : '');
    },
    [closeAll],
    [subject, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  const remove = useFacetCallback(
    (current) => () => {
      closeAll();
      onDelete(current);
    },
    [closeAll, onDelete],
    [subject],
  );
  const openReport = useFacetCallback(
    ({ id }, velkorId) =>
      () => {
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
  const isEvent = useFacetMap(
    (current) => 'isEvent' in current && current.isEvent && current.isEventLoaded,
    [],
    [subject],
  );
  return (
    <>
      <Mount when={menu.isVisible}>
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
      </Mount>
      <Mount when={deletion.isVisible}>
        <ConfirmDeleteStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={remove}
          onCancel={closeAll}
        />
      </Mount>
      <Mount when={notice.isVisible}>
        <ConfirmNotifyStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={notifyOwner}
          onCancel={closeAll}
        />
      </Mount>
    </>
  );
}
