import { UnwrapFacet } from '#runtime/facets/components';
import { StoryDeleteFailedModal } from '../postOptions/storyDialogs';
import { PostStatusModals } from '../postStatusModals';
import type { useDeletePostState } from './deletePostState';

/** Tells why a post is still there, of one after the other. */
export const DeletionErrors = ({ failedId, error, reset }: ReturnType<typeof useDeletePostState>) => (
  <UnwrapFacet data={failedId}>
    {(id) => (
      <PostStatusModals
        key={id}
        status={error}
        failure={<StoryDeleteFailedModal.Component onClose={reset} />}
        onCloseRateLimit={reset}
      />
    )}
  </UnwrapFacet>
);
