import { Fragment } from 'react';
import { Spacing } from '../../focus/controls/spacing';
import { Text } from '../../focus/controls/text';
import { batch } from '../../runtime/facets/batch';
import type { FacetOr } from '../../runtime/facets/hooks';
import { Button, type ButtonProps } from '../../theme/controls/button/button';
import { Modal } from '../../theme/controls/modal/modal';
import { useJoinedNarration } from '../shared/joinedNarration';

export interface MessageModalButton
  extends Pick<
    ButtonProps,
    'variant' | 'gamepadAlias' | 'disabled' | 'delayedClick' | 'Icon' | 'narrationSuffix' | 'data-testid'
  > {
  label: FacetOr<string>;
  /** The label, if not given. */
  inputLegend?: ButtonProps['inputLegend'];
  /** What follows once the dialog is closed. */
  onClick?: () => void;
}

export interface MessageModalProps {
  title: FacetOr<string>;
  /** A paragraph each. */
  texts: readonly FacetOr<string>[];
  buttons: readonly MessageModalButton[];
  /** Runs first, whichever way the player leaves the dialog. */
  onClose: () => void;
  /** Leaves the buttons as the only way on. */
  hideCloseButton?: boolean;
  closeOnOverlayClick?: boolean;
  /** The first button, if not given. */
  defaultFocusAlias?: FacetOr<string>;
  alignLeft?: boolean;
}

/** The dialog that tells something and offers a way or two to go on. */
export function MessageModal({
  title,
  texts,
  buttons,
  onClose,
  hideCloseButton = false,
  closeOnOverlayClick = false,
  defaultFocusAlias = buttons[0]?.gamepadAlias as FacetOr<string> | undefined,
  alignLeft = false,
}: MessageModalProps) {
  const narrationText = useJoinedNarration(...texts);
  return (
    <Modal defaultFocusAlias={defaultFocusAlias} onOverlayClick={closeOnOverlayClick ? onClose : undefined}>
      <Modal.Header onClose={hideCloseButton ? undefined : onClose}>{title}</Modal.Header>
      <Modal.Content>
        {texts.length === 1 ? (
          <Modal.Text narrationText={narrationText} center={!alignLeft}>
            {texts[0]}
          </Modal.Text>
        ) : (
          <Modal.Paragraphs narrationText={narrationText} center={!alignLeft}>
            {texts.map((text, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph belongs to its place
              <Text key={index} type="captionLong">
                {text}
              </Text>
            ))}
          </Modal.Paragraphs>
        )}
      </Modal.Content>
      <Modal.Buttons>
        {buttons.map(({ label, inputLegend = label, onClick, ...button }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a button belongs to its place
          <Fragment key={index}>
            {index > 0 && <Spacing size={1} />}
            <Button
              {...button}
              inputLegend={inputLegend}
              onClick={() =>
                batch(() => {
                  onClose();
                  onClick?.();
                })
              }
            >
              {label}
            </Button>
          </Fragment>
        ))}
      </Modal.Buttons>
    </Modal>
  );
}
