import { StoryDeleteFailedModal } from '../postOptions/storyDialogs';
import { PostStatusModals } from '../postStatusModals';
import type { useDeletePostState } from './deletePostState';

/** Tells why a post is still there. */
export const DeletionErrors = ({ error, reset }: ReturnType<typeof useDeletePostState>) => (
  <PostStatusModals
    status={error}
    failure={<StoryDeleteFailedModal.Component onClose={reset} />}
    onCloseRateLimit={reset}
  />
);
