/*
 * Builds a message out of a panel with a title, a picture, an explanation, buttons and then any
 * children, in that order. EmptyStateMessage accepts plain values and facets alike, turns them
 * into facets, and mounts nothing until all four have a value. The parts also hang on the
 * component itself, so that other messages can arrange them on their own. Focus and narration are
 * left to Wrapper.
 */
import { Fragment, type ReactNode } from 'react';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text, type TextProps } from '#primitives/text';
import { UnwrapFacet, WhenValue, With } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { ClassName } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { ButtonsWrapper, PanelButton, type PanelButtonProps } from './emptyStateButtons';
import { Wrapper, type WrapperProps } from './emptyStateWrapper';

/** One of the buttons that a message is given. */
export interface EmptyStateButton extends Omit<PanelButtonProps, 'children'> {
  text: FacetOr<string>;
}

interface TextPartProps extends Pick<TextProps, 'children'> {
  role?: RoleName;
}

/**
 * The translated word after the title is for narration alone: "No worlds" is read as "No worlds .
 * Text" before the explanation follows. EmptyStateMessage passes its role on even when it got
 * none, and undefined still ends as neutral80 here.
 */
function Title({ children, role = 'neutral80' }: TextPartProps) {
  const { t } = useTranslation('EmptyStateMessage');
  return (
    <Text
      type="secondaryButton"
      align="center"
      role={role}
      shouldNarrate
      data-narrate-after={t('.narrationTextBlock')}
    >
      {children}
    </Text>
  );
}

const Explanation = ({ children, role = 'neutral80' }: TextPartProps) => (
  <Text type="captionShort" variant="dimmest" align="center" role={role} shouldNarrate>
    {children}
  </Text>
);

interface PictureProps {
  imgSrc: FacetOr<string>;
  imgClass?: ClassName;
  hideSpacingAroundImage?: boolean;
}

const Picture = ({ imgSrc, imgClass, hideSpacingAroundImage = false }: PictureProps) => (
  <>
    {!hideSpacingAroundImage && <Spacing size={4} />}
    <Image src={imgSrc} className={imgClass} imageRendering="pixelated" />
    {!hideSpacingAroundImage && <Spacing size={4} />}
  </>
);

/**
 * Goes between buttons and not around them: three records give two spacers, before the second and
 * the third. A button added by hand after others has to bring its own.
 */
const ButtonSpacer = () => <Spacing size={3} />;

/**
 * The panel's role is left out because the role here colours the texts; it does not reach Wrapper,
 * which keeps its own default.
 */
export interface EmptyStateMessageProps extends Omit<WrapperProps, 'role'>, Omit<PictureProps, 'imgSrc'> {
  title?: FacetOr<string | undefined>;
  text?: FacetOr<string | undefined>;
  imgSrc?: FacetOr<string | undefined>;
  /**
   * Undefined and an empty list both leave ButtonsWrapper out.
   */
  buttons?: FacetOr<readonly EmptyStateButton[] | undefined>;
  /** Of the texts. */
  role?: RoleName;
  customButtonWrapperWidth?: number;
}

/** Stands where there is nothing to show, says why and offers what can be done. */
export function EmptyStateMessage({
  title,
  text,
  imgSrc,
  buttons,
  role,
  customButtonWrapperWidth,
  imgClass,
  hideSpacingAroundImage,
  children,
  ...panel
}: EmptyStateMessageProps) {
  // The hooks run for all four props, given or not, so their order stays the same. An omitted prop
  // becomes a facet that holds undefined, which counts as a value; a facet at NO_VALUE holds the
  // whole message back. The mapping below ignores what it receives and serves only for this wait.
  const parts = [
    useFacetWrap(title),
    useFacetWrap(text),
    useFacetWrap(imgSrc),
    useFacetWrap(buttons),
  ] as const;
  const [titleFacet, textFacet, imgSrcFacet, buttonsFacet] = parts;
  return (
    <WhenValue data={useFacetMap(() => true, [], parts)}>
      <Wrapper {...panel}>
        <With data={titleFacet}>{(current) => <Title role={role}>{current}</Title>}</With>
        <With data={imgSrcFacet}>
          {(current) => (
            <Picture imgSrc={current} imgClass={imgClass} hideSpacingAroundImage={hideSpacingAroundImage} />
          )}
        </With>
        <With data={textFacet}>{(current) => <Explanation role={role}>{current}</Explanation>}</With>
        <UnwrapFacet data={buttonsFacet}>
          {(records): ReactNode =>
            records !== undefined &&
            records.length > 0 && (
              <ButtonsWrapper customButtonWrapperWidth={customButtonWrapperWidth}>
                {records.map(({ text: label, ...button }, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: a button belongs to its place
                  <Fragment key={index}>
                    {index > 0 && <ButtonSpacer />}
                    <PanelButton {...button}>{label}</PanelButton>
                  </Fragment>
                ))}
              </ButtonsWrapper>
            )
          }
        </UnwrapFacet>
        {children}
      </Wrapper>
    </WhenValue>
  );
}
EmptyStateMessage.Wrapper = Wrapper;
EmptyStateMessage.Title = Title;
EmptyStateMessage.Image = Picture;
EmptyStateMessage.Text = Explanation;
EmptyStateMessage.ButtonsWrapper = ButtonsWrapper;
EmptyStateMessage.Button = PanelButton;
EmptyStateMessage.ButtonSpacer = ButtonSpacer;
