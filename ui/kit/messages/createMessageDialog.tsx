import { Fragment, type ReactNode, useContext } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import {
  createModal,
  type ModalKind,
  type ModalKindSettings,
  ModalQuestionContext,
  useHideModal,
} from '#controls/modal/modalManager';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { batch } from '#runtime/facets/batch';
import type { FacetOr } from '#runtime/facets/hooks';
import { mapSettings } from '#runtime/facets/mappedSettings';
import { type Facet, isFacet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';

type Key = `.${string}`;
/** A key in the dialog's scope, one with its parameters, or a text that is there already. */
export type DialogText = Key | readonly [Key, ...FacetOr<string>[]] | Facet<string>;

/** A text that is read in other words than it is shown. */
interface SpokenText {
  text: DialogText;
  narration: DialogText;
}

/** For parts that are there only sometimes. */
type Optional<T> = T | false | undefined;

interface DialogButton
  extends Pick<ButtonProps, 'variant' | 'disabled' | 'delayedClick' | 'Icon' | 'imgSrc'> {
  label: DialogText;
  /** The label, if not given. */
  inputLegend?: DialogText;
  narrationSuffix?: DialogText;
  /** The first button with one has the focus when the dialog opens. */
  alias?: string;
  testId?: string;
  /** What follows once the dialog is closed; without it, the button only closes. */
  onClick?: () => void;
  /** Runs `onClick` alone: the dialog stays until its owner takes it away. */
  keepsOpen?: boolean;
}

interface MessageDialog {
  /** ".title", if not given. */
  title?: DialogText;
  /** A paragraph each. */
  texts?: readonly Optional<DialogText | SpokenText>[];
  alignLeft?: boolean;
  /** False: the focus begins on a button also where the texts have to be scrolled, or are read aloud. */
  focusableIfScrollable?: boolean;
  /** Follows the texts, such as a list. */
  children?: ReactNode;
  /** Such as the choice not to show the dialog again. */
  aboveButtons?: ReactNode;
  buttons?: readonly Optional<DialogButton>[];
  sideBySide?: boolean;
  /** Runs first, whichever way the player leaves the dialog; takes away one that a screen has mounted. */
  onClose?: () => void;
  /** Leaves the buttons as the only way on. */
  hideCloseButton?: boolean;
  closeOnOverlayClick?: boolean;
  /** Of the close button; has the focus first if no button has an alias. */
  titlebarGamepadAlias?: string;
}

type Describe<Inputs> = (inputs: Inputs, t: ScopedTranslate) => MessageDialog;

/** A kind of dialog that tells something and offers a way or two to go on. `describe` may use hooks. */
export const createMessageDialog = <Inputs extends object = object>(
  scope: string,
  describe: Describe<Inputs>,
  settings?: ModalKindSettings,
): ModalKind<Inputs> =>
  createModal(
    (inputs: Inputs) => (
      // what the player has ticked in one question doesn't count for the next
      <Question key={useContext(ModalQuestionContext)} scope={scope} describe={describe} inputs={inputs} />
    ),
    settings,
  );

interface QuestionProps<Inputs> {
  scope: string;
  describe: Describe<Inputs>;
  inputs: Inputs;
}

function Question<Inputs>({ scope, describe, inputs }: QuestionProps<Inputs>) {
  const { t } = useTranslation(scope);
  return <MessageModal t={t} {...describe(inputs, t)} />;
}

function translateText(t: ScopedTranslate, text: DialogText): FacetOr<string> {
  if (typeof text === 'string') return t(text);
  if (isFacet(text)) return text;
  const [key, ...parameters] = text as readonly [Key, ...FacetOr<string>[]];
  return mapSettings(parameters, (values) => t(key, Object.values(values)));
}

const isSpokenText = (text: DialogText | SpokenText): text is SpokenText =>
  typeof text === 'object' && 'narration' in text;

function MessageModal({
  t,
  title = '.title',
  texts = [],
  alignLeft = false,
  focusableIfScrollable,
  children,
  aboveButtons,
  buttons = [],
  sideBySide = false,
  onClose,
  hideCloseButton = false,
  closeOnOverlayClick = false,
  titlebarGamepadAlias,
}: MessageDialog & { t: ScopedTranslate }) {
  const hideModal = useHideModal();
  const close = () =>
    batch(() => {
      hideModal();
      onClose?.();
    });
  const press = ({ onClick, keepsOpen = false }: DialogButton) =>
    batch(() => {
      if (!keepsOpen) close();
      onClick?.();
    });

  const shownTexts = texts.filter((text) => text !== false && text !== undefined);
  const shownButtons = buttons.filter((button) => button !== false && button !== undefined);
  const narrationText = mapSettings(
    shownTexts.map((text) => translateText(t, isSpokenText(text) ? text.narration : text)),
    (values) => joinNarration(Object.values(values)),
  );
  return (
    <Modal
      defaultFocusAlias={shownButtons.find(({ alias }) => alias)?.alias ?? titlebarGamepadAlias}
      onOverlayClick={closeOnOverlayClick ? close : undefined}
    >
      <Modal.Header onClose={hideCloseButton ? undefined : close} titlebarGamepadAlias={titlebarGamepadAlias}>
        {translateText(t, title)}
      </Modal.Header>
      <Modal.Content focusableIfScrollable={focusableIfScrollable}>
        {shownTexts.length > 0 && (
          <Modal.Paragraphs narrationText={narrationText} center={!alignLeft}>
            {shownTexts.map((text, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph belongs to its place
              <Text key={index} type="captionLong" overflowWrap="break-word">
                {translateText(t, isSpokenText(text) ? text.text : text)}
              </Text>
            ))}
          </Modal.Paragraphs>
        )}
        {children}
      </Modal.Content>
      {shownButtons.length > 0 && (
        <Modal.Buttons horizontal={sideBySide} header={aboveButtons}>
          {shownButtons.map((button, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a button belongs to its place
            <Fragment key={index}>
              {index > 0 && <Spacing size={sideBySide ? 2 : 1} />}
              <Button
                linebreak
                variant={button.variant}
                disabled={button.disabled}
                delayedClick={button.delayedClick}
                Icon={button.Icon}
                imgSrc={button.imgSrc}
                horizontal={sideBySide}
                inputLegend={translateText(t, button.inputLegend ?? button.label)}
                narrationSuffix={button.narrationSuffix && translateText(t, button.narrationSuffix)}
                gamepadAlias={button.alias}
                data-testid={button.testId}
                onClick={() => press(button)}
              >
                {translateText(t, button.label)}
              </Button>
            </Fragment>
          ))}
        </Modal.Buttons>
      )}
    </Modal>
  );
}
