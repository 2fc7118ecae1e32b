import type { ReactNode } from 'react';
import { ShowWhile } from '#kit/messages/showWhile';
import { VelkorRateLimitModal } from '#menus/shared/dialogs/velkorServiceModals';
import type { PostStatus } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { hasPostFailed, isPosting, isRateLimited } from './statuses';

interface PostStatusModalsProps {
  status: Facet<PostStatus>;
  /** The dialog that stands while the game is at it. */
  progress?: ReactNode;
  /** The dialog that tells of a failure. */
  failure: ReactNode;
  /** When the player closes the dialog that asks for patience. */
  onCloseRateLimit(): void;
}

/** What the player is told of something that they have sent. */
export const PostStatusModals = ({ status, progress, failure, onCloseRateLimit }: PostStatusModalsProps) => (
  <>
    <ShowWhile is={useFacetMap(isPosting, [], [status])} behind>
      {progress}
    </ShowWhile>
    <ShowWhile is={useFacetMap(hasPostFailed, [], [status])}>{failure}</ShowWhile>
    <ShowWhile is={useFacetMap(isRateLimited, [], [status])}>
      <VelkorRateLimitModal.Component onClickClose={onCloseRateLimit} />
    </ShowWhile>
  </>
);
