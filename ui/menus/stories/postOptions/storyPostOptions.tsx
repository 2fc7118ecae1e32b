import type { ModalVisibility } from '../../../controls/modal/modalManager';
import { path } from '../../../router/routePatterns';
import {
  type StoryComment,
  type StoryPost,
  velkorsStoriesActionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '../../../runtime/catalogue/velkorStories';
import { Mount } from '../../../runtime/facets/components';
import { useFacetCallback, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { useRouterApi } from '../../../runtime/services/routing';
import { useRouteVelkorId } from '../../shared/routeVelkorId';
import { useIsVelkorOwner } from '../velkorRights';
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

interface StoryPostOptionsProps {
  /** What they are about. */
  item: Facet<StoryPost | StoryComment>;
  isComment?: boolean;
  dialogs: StoryOptionDialogs;
  onDelete(): void;
}

/** What the player can do about a post or comment, and the questions that follow. */
export function StoryPostOptions({ item, isComment = false, dialogs, onDelete }: StoryPostOptionsProps) {
  const { menu, deletion } = dialogs;
  const notice = ConfirmNotifyStoryModal.useModal();
  const { push } = useRouterApi();
  const closeAll = () => {
    for (const dialog of [deletion, notice, menu]) dialog.hide();
  };
  const notifyOwner = useFacetCallback(
    (current, actions) => () =>
      actions.reportToClubOwner(current.id, 'parentId' in current ? current.parentId : ''),
    [],
    [item, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  const openReport = useFacetCallback(
    ({ id }, velkorId) =>
      () =>
        push(
          path`/velkors-stories-report-feed-item/${isComment ? 'comment' : 'story'}/${velkorId}?postId=${id}`,
        ),
    [push, isComment],
    [item, useRouteVelkorId()],
  );
  const isAuthor = useFacetMap(
    ({ authorZuid }, { userZuid }) => authorZuid === userZuid,
    [],
    [item, useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  const isVelkorOwner = useIsVelkorOwner();
  const isEvent = useFacetMap(
    (current) => 'isEvent' in current && current.isEvent && current.isEventLoaded,
    [],
    [item],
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
          onReport={() => {
            menu.hide();
            openReport();
          }}
        />
      </Mount>
      <Mount when={deletion.isVisible}>
        <ConfirmDeleteStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={() => {
            closeAll();
            onDelete();
          }}
          onCancel={closeAll}
        />
      </Mount>
      <Mount when={notice.isVisible}>
        <ConfirmNotifyStoryModal.Component
          isCommentOptions={isComment}
          onConfirm={() => {
            closeAll();
            notifyOwner();
          }}
          onCancel={closeAll}
        />
      </Mount>
    </>
  );
}
