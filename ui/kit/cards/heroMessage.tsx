/*
 * Lays out a full screen with a title and picture on the left, and text with buttons on the right.
 * The breakpoint decides the form: a wide window has the buttons under the text, a narrow one
 * moves them to a footer below both columns. Refs to the title and the picture go to the measuring
 * hook, which writes the sizes that the style sheet uses onto the picture. The ref to the right
 * column serves narration, which reads the marked texts from the elements themselves. Nested
 * narration groups put the title first, then that text, then the focused button.
 */
import { type PropsWithChildren, type ReactNode, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Landmark } from '#focus/engine/landmark';
import { ScrollView } from '#primitives/scrollView';
import { Shortcut } from '#primitives/shortcut';
import { Text } from '#primitives/text';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Grid } from '../layout/grid';
import { readMarkedTexts } from '../shared/narrationAttributes';
import { HeroMessageButtons, type HeroMessageButtonsProps, HeroMessageFooter } from './heroMessageButtons';
import { type AspectRatio, useHeroMessageMeasures } from './heroMessageMeasures';
import './heroMessage.css';

/**
 * The role of the button props is left out because the screen has two: sectionRole colours the
 * columns, and buttonsRole is handed on as the role of the buttons. The rest is optional, so a
 * message without buttons is possible.
 */
interface HeroMessageProps extends Partial<Omit<HeroMessageButtonsProps, 'role'>> {
  title: string;
  /**
   * Joined to the title in what is said, but not shown.
   */
  narrationSuffix?: string;
  /** Of the picture and the text. */
  sectionRole?: RoleName;
  buttonsRole?: RoleName;
  /** Of the picture. */
  aspectRatio?: AspectRatio;
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  delegateFocusByAlias?: string;
  onGoBack?: () => void;
}

/** A whole screen that explains one thing, with a picture, and asks for a choice. */
export function HeroMessage({
  title,
  narrationSuffix,
  sectionRole = 'neutral80',
  buttonsRole = 'neutral',
  aspectRatio = '16:9',
  leftContent,
  rightContent,
  buttons = [],
  shouldEnumerateButtons,
  delegateFocusByAlias,
  onGoBack,
}: HeroMessageProps) {
  const landmarkRef = useRef<HTMLElement>(null);
  const titleRef = useRef<HTMLElement>(null);
  const pictureRef = useRef<HTMLElement>(null);
  const rightRef = useRef<HTMLElement>(null);
  const isNarrow = useBreakpoint(93) === 'narrow';
  // The same type styles the title and goes to the measuring hook, which names a line height after
  // it. Using different types in the two places would make the estimated height wrong.
  const titleType = isNarrow ? 'header5A' : 'header3';
  useHeroMessageMeasures({ pictureRef, titleRef, title, titleType, aspectRatio });

  // All four edges are kept clear by margins, except the lower one in a narrow window: there the
  // footer adds the bottom inset itself, and adding it here too would count it twice.
  const { top, right, bottom, left } = useSafeZone();
  const { background, border } = useColorTokens(sectionRole);
  const boxClassName = joinClassNames('hero-message-box', background.base, border.base);
  const buttonProps = { role: buttonsRole, buttons, shouldEnumerateButtons };
  // Runs when narration asks for the text, not during the render, so it reads what the right
  // column holds at that moment. Both groups below use it: in a narrow window the footer stands
  // outside the column's group, and its buttons would otherwise be announced without the text.
  const getText = () => readMarkedTexts(rightRef.current);
  // The sizes of the two columns add up to the same total in both forms: 7 + 5 or 6 + 6 at the
  // wide size, and 3 + 5 at the narrow size. Change them in pairs.
  return (
    <NarrationGroup text={joinNarration([title, narrationSuffix])}>
      <Landmark
        containerRef={landmarkRef}
        delegateFocusByAlias={delegateFocusByAlias}
        delegateFocusFromMemory
      >
        <fast-div
          ref={landmarkRef}
          className="hero-message"
          style={{
            marginTop: `${top}px`,
            marginRight: `${right}px`,
            marginBottom: `${isNarrow ? 0 : bottom}px`,
            marginLeft: `${left}px`,
          }}
        >
          <fast-div className="hero-message-columns">
            <Grid narrowBreakpointWidth={53}>
              <Grid.Row fullHeight>
                <Grid.Column wideSize={isNarrow ? 6 : 7} narrowSize={3}>
                  <fast-div className={boxClassName}>
                    <fast-div ref={titleRef} className="hero-message-title">
                      <Text type={titleType} role={sectionRole} align="center">
                        {title}
                      </Text>
                    </fast-div>
                    <fast-div ref={pictureRef} className="hero-message-picture">
                      {leftContent}
                    </fast-div>
                  </fast-div>
                </Grid.Column>
                <Grid.Column wideSize={isNarrow ? 6 : 5} narrowSize={5}>
                  <NarrationGroup getText={getText}>
                    <fast-div ref={rightRef} className={boxClassName}>
                      {rightContent}
                    </fast-div>
                    {!isNarrow && <HeroMessageButtons {...buttonProps} />}
                  </NarrationGroup>
                </Grid.Column>
              </Grid.Row>
            </Grid>
          </fast-div>
          {isNarrow ? (
            <NarrationGroup getText={getText}>
              <HeroMessageFooter {...buttonProps} />
            </NarrationGroup>
          ) : (
            <InputLegend.Space addSafeZone={false} />
          )}
          {onGoBack && <BackShortcut onGoBack={onGoBack} />}
        </fast-div>
      </Landmark>
    </NarrationGroup>
  );
}

/**
 * A component of its own, so that the translation hook runs only where there is a way back; a hook
 * may not be called under a condition inside HeroMessage. Without onGoBack neither the shortcut
 * nor its legend is mounted.
 */
function BackShortcut({ onGoBack }: { onGoBack: () => void }) {
  const { t } = useTranslation('TitleBar.Buttons.Back');
  return (
    <Shortcut options={{ button: GamepadButton.B, inputLegend: t('.inputLegend') }} onClick={onGoBack} />
  );
}

/** The text on the right, which scrolls where it is too long. */
const Content = ({ children }: PropsWithChildren) => (
  <ScrollView>
    <fast-div className="hero-message-content">{children}</fast-div>
  </ScrollView>
);

// Callers wrap their text in this themselves and pass it as rightContent. Content that is passed
// without it gets no scroll view.
HeroMessage.Content = Content;
