/*
 * Defines the questions and notices that follow from the options of a post or comment. Each dialog
 * is a function from its inputs to a description of title, texts and buttons, whose keys are
 * relative to the prefix given first. The dialogs hold no state and send nothing: they hand the
 * player's answer to the callbacks, and whoever shows them also hides them.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { PostStatus } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';

interface AboutPostOrComment {
  isCommentOptions?: boolean;
}

interface QuestionInputs extends AboutPostOrComment {
  onConfirm(): void;
  onCancel(): void;
}

export const ConfirmDeleteStoryModal = createMessageDialog<QuestionInputs>(
  'VelkorsStories.feedPost.options',
  ({ isCommentOptions, onConfirm, onCancel }) => {
    // The key is a stem for all the texts: a comment gives '.comment.delete.title' and
    // '.comment.delete.cancel', a post '.delete.title' and '.delete.cancel'. The stem alone labels
    // the confirming button, so both stems need a text of their own too.
    const key = isCommentOptions ? '.comment.delete' : '.delete';
    // The confirming button is marked keepsOpen, so onConfirm has to take the dialog away. The
    // handlers in StoryPostOptions do so by calling closeAll first.
    return {
      title: `${key}.title`,
      texts: [{ text: `${key}.message`, narration: `${key}.message.narration` }],
      buttons: [
        {
          label: key,
          variant: 'destructive',
          alias: 'confirm-delete-story-modal',
          onClick: onConfirm,
          keepsOpen: true,
        },
        { label: `${key}.cancel`, narrationSuffix: `${key}.cancel.description` },
      ],
      onClose: onCancel,
    };
  },
);

export const ConfirmNotifyStoryModal = createMessageDialog<QuestionInputs>(
  'VelkorsStories.feedPost.options.notify',
  ({ isCommentOptions, onConfirm, onCancel }) => {
    // Only the message differs between the two kinds: '.message.comment' with
    // '.message.comment.narration' for a comment, '.message' with '.message.narration' for a post.
    // The buttons share their texts.
    const message = isCommentOptions ? '.message.comment' : '.message';
    return {
      texts: [{ text: message, narration: `${message}.narration` }],
      buttons: [
        {
          label: '.confirm',
          variant: 'destructive',
          alias: 'confirm-notify-story-modal',
          onClick: onConfirm,
          keepsOpen: true,
        },
        { label: '.cancel', narrationSuffix: '.cancel.description' },
      ],
      onClose: onCancel,
    };
  },
);

interface NoticeInputs extends AboutPostOrComment {
  onClose(): void;
}

export const StoryDeleteFailedModal = createMessageDialog<NoticeInputs>(
  'VelkorsStories.feedPost.options.failed',
  ({ isCommentOptions, onClose }) => {
    // The scope goes before the key, so a comment reads '.comment.deleteTitle',
    // '.comment.deleteMessage' and '.comment.close'.
    const scope = isCommentOptions ? '.comment' : '';
    return {
      title: `${scope}.deleteTitle`,
      texts: [`${scope}.deleteMessage`],
      buttons: [{ label: `${scope}.close`, alias: 'delete-failed-modal' }],
      onClose,
    };
  },
);

/**
 * Has the same prefix as the notice of a failed deletion, so its keys must stay distinct from that
 * one's: '.notifyTitle' beside '.deleteTitle'.
 */
export const StoryNotifyFailedModal = createMessageDialog<NoticeInputs>(
  'VelkorsStories.feedPost.options.failed',
  ({ onClose }) => ({
    title: '.notifyTitle',
    texts: ['.notifyMessage'],
    buttons: [{ label: '.close', alias: 'notify-failed-modal' }],
    onClose,
  }),
);

interface ReportResultInputs {
  reportStatus: Facet<PostStatus>;
  onClose(): void;
}

/** Tells whether those who look after the players have got a report. */
export const ReportResultModal = createMessageDialog<ReportResultInputs>(
  'VelkorsStories.ReportResultModal',
  ({ reportStatus, onClose }, t) => {
    // Whatever isn't Success reads as a failure, even Idle or a report still under way. The dialog
    // may therefore be shown only once there is an answer, which StoryOutcomes ensures with
    // hasAnswer.
    const ending = useFacetMap(
      (status) => (status === PostStatus.Success ? ('success' as const) : ('fail' as const)),
      [],
      [reportStatus],
    );
    // The ending can change while the dialog stands, so these texts are facets translated here
    // with t, where the other dialogs pass plain keys.
    return {
      title: useFacetMap((end) => t(`.title.${end}`), [t], [ending]),
      texts: [
        {
          text: useFacetMap((end) => t(`.text.${end}`), [t], [ending]),
          narration: useFacetMap((end) => joinNarration([t('.text.role'), t(`.text.${end}`)]), [t], [ending]),
        },
      ],
      buttons: [
        { label: '.button.close', inputLegend: '.button.inputLegend', alias: 'confirm-delete-story-modal' },
      ],
      onClose,
    };
  },
);
