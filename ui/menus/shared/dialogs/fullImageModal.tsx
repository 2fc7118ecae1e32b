/*
 * Shows a single picture, or a spinner until it is ready, in a frame that covers the page. The
 * frame is a focus area of its own, and the viewer leaves it by the B button or by the close
 * button in the frame, both of which end in the same callback. Texts for narration and input
 * legend come from the caller; only the word for a button is translated here.
 */
import { useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { Landmark } from '#focus/engine/landmark';
import { BackArrow } from '#primitives/backArrow';
import { Image, LoadingSpinner } from '#primitives/image';
import { Shortcut } from '#primitives/shortcut';
import { TitleBarButton } from '#primitives/titleBar';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useTranslation } from '#runtime/services/translation';
import './fullImageModal.css';

interface FullImageInputs {
  src: FacetOr<string>;
  /**
   * While true, the spinner stands in for the picture, which is not mounted at all. The close
   * button does not depend on it, so a slow picture can still be left.
   */
  isLoading?: FacetOr<boolean>;
  /**
   * The dialog does not hide itself; whoever opened it has to do so here.
   */
  onClose(): void;
  narrationText: FacetOr<string>;
  /**
   * Read out with the word for a button after it, so it should name just the action.
   */
  closeNarration: string;
  closeInputLegend: string;
}

/** One picture over the whole page. */
export const FullImageModal = createModal(
  ({ src, isLoading = false, onClose, narrationText, closeNarration, closeInputLegend }: FullImageInputs) => {
    Modal.useOnModalMount();
    // Ties the landmark to the frame element, which holds the close button.
    const ref = useRef<HTMLElement>(null);
    const { t } = useTranslation('Button');
    // Applied as padding inside the frame, which keeps the picture and the button within the safe
    // zone; the bottom edge is not covered by it.
    const { top, right, left } = useSafeZone();
    return (
      <NarrationGroup text={narrationText}>
        <fast-div className="full-image">
          <Landmark containerRef={ref} shouldBindFocus delegateFocusFromMemory>
            <Shortcut
              options={{ button: GamepadButton.B, inputLegend: closeInputLegend }}
              onClick={onClose}
            />
            <fast-div
              ref={ref}
              className="full-image-frame"
              style={{ paddingTop: `${top}px`, paddingRight: `${right}px`, paddingLeft: `${left}px` }}
            >
              <Mount when={isLoading}>
                <LoadingSpinner />
              </Mount>
              <Mount when={isLoading} condition={false}>
                <Image className="full-image-picture" src={src} />
              </Mount>
              <TitleBarButton
                className="full-image-close"
                role="neutral"
                inputLegend={closeInputLegend}
                narrationText={joinNarration([closeNarration, t('.button')])}
                testId="fullImageModalCloseButtonTestId"
                onClick={onClose}
              >
                <BackArrow light />
              </TitleBarButton>
            </fast-div>
          </Landmark>
          <InputLegend.Space />
        </fast-div>
      </NarrationGroup>
    );
  },
);
