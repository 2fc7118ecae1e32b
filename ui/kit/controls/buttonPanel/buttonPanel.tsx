/*
 * Shows a title and a description in a surface panel, with buttons below or beside them. The panel
 * says the title, then the role text, then the description, while the buttons narrate themselves.
 * The buttons sit in a landmark of their own, and a panel without any leaves out both that and the
 * spacing before it.
 */
import { type ReactNode, useRef } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Landmark } from '#focus/engine/landmark';
import { Spacing } from '#primitives/spacing';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useJoinedNarration } from '../../shared/joinedNarration';
import { type OptionalText, SettingDescription, SettingTitle } from '../parts/settingTexts';
import './buttonPanel.css';

interface ButtonPanelProps {
  title?: OptionalText;
  /**
   * May be left out like the title; the same values feed both the visible texts and the narration.
   */
  description?: OptionalText;
  /** Says between the two what the panel is. */
  roleNarrationOverride?: OptionalText;
  buttons?: ReactNode;
  /** One above the other. */
  stackedButtons?: boolean;
  border?: boolean;
  /**
   * Becomes the end of a class name, such as button-panel-right, so a new position also needs a
   * rule in the style sheet.
   */
  buttonPosition?: 'bottom' | 'right';
}

/** A setting that is changed, or a thing that is done, by buttons. */
export function ButtonPanel({
  title,
  description,
  roleNarrationOverride,
  buttons,
  stackedButtons = false,
  border,
  buttonPosition = 'bottom',
}: ButtonPanelProps) {
  return (
    <SurfacePanel
      border={border}
      narrationText={useJoinedNarration(title, roleNarrationOverride, description)}
    >
      <fast-div className={`button-panel-${buttonPosition}`}>
        <fast-div className="button-panel-texts">
          <SettingTitle>{title}</SettingTitle>
          <SettingDescription>{description}</SettingDescription>
        </fast-div>
        {buttons && (
          <>
            <Spacing size={2} />
            <Buttons isStacked={stackedButtons}>{buttons}</Buttons>
          </>
        )}
      </fast-div>
    </SurfacePanel>
  );
}

/**
 * Holds the ref that ties the landmark to its element. As a separate component it creates the ref
 * only when there are buttons to hold.
 */
function Buttons({ isStacked, children }: { isStacked: boolean; children: ReactNode }) {
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark containerRef={ref}>
      <fast-div
        ref={ref}
        className={joinClassNames('button-panel-buttons', isStacked && 'button-panel-buttons-stacked')}
      >
        {children}
      </fast-div>
    </Landmark>
  );
}

// For callers to put between several buttons, as the panel adds no spacing among them. It has the
// same size as the gap between the texts and the buttons.
ButtonPanel.ButtonSpacing = () => <Spacing size={2} />;
