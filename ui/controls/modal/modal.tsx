/*
 * Builds the frame that dialogs share and hangs their parts on it, so that callers import `Modal`
 * alone. From outside in, the frame is a role provider, the optional overlay, the narration and
 * the focus landmark with the visible box. The children go into the box and get role, narration
 * and focus handling from the layers around them.
 */
import { type ComponentProps, type ReactNode, useContext, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Checkbox } from '../checkbox/checkbox';
import { TextField, type TextFieldProps } from '../textField/textField';
import { ModalButtons } from './modalButtons';
import { ModalContent } from './modalContent';
import { ModalHeader } from './modalHeader';
import { ModalQuestionContext } from './modalManager';
import { ModalNarration } from './modalNarration';
import { ModalOverlay } from './modalOverlay';
import { ModalInformativeProgress, ModalProgress, ModalSpinner } from './modalProgress';
import { ModalList, ModalOrderedList, ModalParagraphs, ModalText } from './modalTexts';
import { ModalFocusManager, useIsAnyModalVisible, useOnModalMount } from './modalVisibility';
import './modal.css';

interface ModalProps {
  children?: ReactNode;
  /** What takes the focus first. */
  defaultFocusAlias?: FacetOr<string>;
  /** Covers the page behind the dialog and centres it there. */
  overlay?: boolean;
  /**
   * Goes to the overlay alone, so it is never called when `overlay` is false.
   */
  onOverlayClick?: () => void;
  role?: RoleName;
  /** Spoken after the word for a dialog. */
  modalTypeNarrationHint?: string;
}

/** The frame of every dialog; keeps the focus inside while it is shown. */
export function Modal({
  overlay = true,
  onOverlayClick,
  role = 'neutral',
  modalTypeNarrationHint,
  ...box
}: ModalProps) {
  useOnModalMount();
  // The key is the question's number. When it goes from 3 to 4, narration and box are mounted anew
  // even if the same component asks again; outside a managed dialog it stays 0.
  const dialog = (
    // a new question takes the focus and is read from its beginning, as a new dialog does
    <ModalNarration key={useContext(ModalQuestionContext)} typeHint={modalTypeNarrationHint}>
      <ModalBox {...box} />
    </ModalNarration>
  );
  // Switching `overlay` while the dialog is open mounts its content anew, since another component
  // then stands in this place.
  return (
    <RoleProvider role={role}>
      {overlay ? <ModalOverlay onClick={onOverlayClick}>{dialog}</ModalOverlay> : dialog}
    </RoleProvider>
  );
}

/**
 * A component of its own, so that its colours are looked up beneath the `RoleProvider` of `Modal`.
 * The landmark and the element share one ref. Clicks end at the box; otherwise each click in the
 * dialog would also reach `onOverlayClick`.
 */
function ModalBox({ defaultFocusAlias, children }: Pick<ModalProps, 'defaultFocusAlias' | 'children'>) {
  const ref = useRef<HTMLElement>(null);
  const { border } = useColorTokens('inherit');
  return (
    <Landmark
      containerRef={ref}
      shouldBindFocus
      delegateFocusFromMemory
      delegateFocusByAlias={defaultFocusAlias}
    >
      <fast-div
        ref={ref}
        className={joinClassNames('modal', border.base)}
        onClick={(event) => event.stopPropagation()}
      >
        {children}
      </fast-div>
    </Landmark>
  );
}

Modal.Overlay = ModalOverlay;
Modal.Header = ModalHeader;
Modal.Content = ModalContent;
Modal.Text = ModalText;
Modal.Paragraphs = ModalParagraphs;
Modal.List = ModalList;
Modal.OrderedList = ModalOrderedList;
Modal.Buttons = ModalButtons;
Modal.Progress = ModalProgress;
Modal.InformativeProgress = ModalInformativeProgress;
Modal.Spinner = ModalSpinner;
// `small` stands after the spread, so it holds even if a caller passes another value past the
// types.
Modal.Checkbox = (props: Omit<ComponentProps<typeof Checkbox>, 'small'>) => <Checkbox {...props} small />;
// Fixed in the same way: `transparent` comes last and wins.
Modal.TextField = (props: Omit<TextFieldProps, 'transparent'>) => <TextField {...props} transparent />;
Modal.FocusManager = ModalFocusManager;
Modal.useIsAnyModalVisible = useIsAnyModalVisible;
Modal.useOnModalMount = useOnModalMount;
