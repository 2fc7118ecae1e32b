/*
 * Provides the error and loading dialogs for the Velkor service. The error dialogs come from one
 * factory and differ in their translation key and button alias. The loading dialogs share
 * LoadingModal, which shows a spinner and repeats its narration, and they differ in the title they
 * pass to it.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import type { FacetOr } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useRepeatedNarration } from '../repeatedNarration';

interface Closable {
  onClickClose(): void;
}

/**
 * The error name is the first part of the keys: `rateLimitError` gives `.rateLimitError.title` and
 * `.rateLimitError.message`, both under `Velkors.ErrorModals`. The type parameter lets a dialog
 * demand onClickClose or leave it optional.
 */
const createErrorModal = <Inputs extends Partial<Closable>>(error: string, alias: string) =>
  createMessageDialog<Inputs>('Velkors.ErrorModals', ({ onClickClose }) => ({
    title: `.${error}.title`,
    texts: [`.${error}.message`],
    buttons: [{ label: '.close', inputLegend: '.select', alias }],
    onClose: onClickClose,
  }));

export const CannotContactVelkorsModal = createErrorModal<Partial<Closable>>(
  'CannotContactVelkors',
  'velkor-error-cannot-contact-velkors-close',
);
export const VelkorSomethingWentWrongModal = createErrorModal<Partial<Closable>>(
  'somethingWentWrong',
  'velkor-error-something-went-wrong-close',
);
/**
 * Takes Closable without Partial, so callers must pass onClickClose, unlike for the two dialogs
 * above.
 */
export const PostingCommentFailedModal = createErrorModal<Closable>(
  'postingCommentFailed',
  'velkor-error-posting-comment-failed',
);
export const VelkorRateLimitModal = createErrorModal<Closable>('rateLimitError', 'velkor-rate-limit-error');

interface LoadingModalProps {
  title: FacetOr<string>;
  /** The title, if not given. */
  narrationText?: FacetOr<string>;
  /** Without it the player has to wait. */
  onClickClose?: () => void;
}

/**
 * The default for narrationText applies to undefined alone, and it follows whatever title was
 * passed, be it a string or a facet.
 */
function LoadingModal({ title, narrationText = title, onClickClose }: LoadingModalProps) {
  useRepeatedNarration(narrationText);
  return <ProgressSpinnerModal.Component title={title} onClose={onClickClose} />;
}

/**
 * A hook, since it calls useTranslation: components must call it on each render and outside any
 * condition.
 */
const useLoadingTexts = () => useTranslation('Velkors.LoadingModals').t;

/**
 * The title comes after the spread props, so it wins over a title that a caller might slip in. The
 * three dialogs below do the same.
 */
export const FetchingSubscriptionInformationModal = (props: Partial<Closable>) => (
  <LoadingModal {...props} title={useLoadingTexts()('.fetchingSubscriptionInformation')} />
);
export const CreatingVelkorModal = (props: Partial<Closable>) => (
  <LoadingModal {...props} title={useLoadingTexts()('.creatingVelkor')} />
);
export const ActivatingSlotModal = (props: Partial<Closable>) => (
  <LoadingModal {...props} title={useLoadingTexts()('.activatingSlot')} />
);
export const ContactingVelkorsModal = (props: Partial<Closable>) => (
  <LoadingModal {...props} title={useLoadingTexts()('.contactingVelkors')} />
);

/** The one with words for what its screen waits for. */
export function VelkorLoadingModal({ title, ...props }: Partial<LoadingModalProps>) {
  // Called before the title is looked at, so the hook runs whether or not the caller gives one.
  const t = useLoadingTexts();
  // The chosen title also becomes the narration when narrationText is undefined, so the fallback
  // text is both shown and spoken.
  return <LoadingModal {...props} title={title ?? t('.fetchingVelkorInformation')} />;
}
