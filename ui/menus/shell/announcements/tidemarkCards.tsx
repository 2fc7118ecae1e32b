/*
 * Builds the cards that tell about a version: a hero card, patchnote cards and a footer card,
 * which share one frame. TidemarkCardFrame sets the token collection and the role, and CardSurface
 * inside it reads the colours and lays out picture or button beside the texts. The hero and
 * patchnote cards hand the frame one narration for the whole card, so that each takes the focus as
 * a unit. The footer card hands over none and leaves focus and narration to its button.
 */
import type { ReactNode } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { Image } from '#primitives/image';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing, type SpacingSize } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { tidemarkCollection } from '#theme/collections/tidemark';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import type { RoleName } from '#theme/tokens/vocabulary';
import './tidemarkCards.css';

/**
 * Shared by the padding in CardSurface and the text sizes in the hero and patchnote cards, so that
 * they are judged by the same width.
 */
const NARROW_CARD_REM = 60;

interface TidemarkCardFrameProps {
  /** Beside the texts. */
  displayContent: ReactNode;
  textContent: ReactNode;
  /** The other side has the picture. */
  textSide: 'left' | 'right';
  /** Without one the card only holds its parts; with it, the focus moves card by card. */
  narrationText?: string;
  /**
   * Takes effect just while the breakpoint isn't 'narrow'; on narrow screens the card keeps its
   * ordinary padding.
   */
  heroPadding?: boolean;
  /**
   * The gap between displayContent and the texts, 5 unless given.
   */
  middleSpacing?: SpacingSize;
  /**
   * Falls back to neutral80. The frame takes it out before it passes the rest on, since the
   * surface reads its role from the provider.
   */
  role?: RoleName;
}

/**
 * The providers have to stand above CardSurface as a separate component. Its
 * useColorTokens('inherit') looks upwards in the tree, so if both were merged into one, it would
 * get the colours of whatever surrounds the card.
 */
const TidemarkCardFrame = ({ role = 'neutral80', ...card }: TidemarkCardFrameProps) => (
  <SemanticTokenCollectionProvider collection={tidemarkCollection}>
    <RoleProvider role={role}>
      <CardSurface {...card} />
    </RoleProvider>
  </SemanticTokenCollectionProvider>
);

/**
 * Becomes interactive by a check against undefined, not against emptiness: a card with an empty
 * narrationText can still take the focus. The parts come in a fixed order here, so the class made
 * from textSide is what tells the stylesheet where the texts belong.
 */
function CardSurface({
  displayContent,
  textContent,
  textSide,
  narrationText,
  heroPadding = false,
  middleSpacing = 5,
}: Omit<TidemarkCardFrameProps, 'role'>) {
  const { background, text } = useColorTokens('inherit');
  const isWide = useBreakpoint(NARROW_CARD_REM) !== 'narrow';
  return (
    <InteractivePrimitive.Maybe
      isInteractive={narrationText !== undefined}
      inputLegend={false}
      narrationText={narrationText}
      classNameFocused={focusOutlineClassName}
      className={joinClassNames(
        'tidemark-card',
        `tidemark-card-text-${textSide}`,
        heroPadding && isWide && 'tidemark-card-hero',
        background.base,
        text.base,
      )}
    >
      <LightingEffect bottom={false} />
      <FocusOutline inset />
      {displayContent}
      <Spacing size={middleSpacing} />
      <fast-div className="tidemark-card-texts">{textContent}</fast-div>
    </InteractivePrimitive.Maybe>
  );
}

/**
 * What the hero and patchnote cards have in common. The sources are plain strings, and an empty
 * gifSrc means that there is no animation.
 */
interface PictureCardProps {
  imageSrc: string;
  gifSrc: string;
  title: string;
  description: string;
}

/**
 * Puts the parts into reading order: title, place among the cards, role words, subtitle,
 * description. The hero card passes undefined as the infix and a subtitle, patchnotes an infix and
 * no subtitle. It is a hook because of the translation, so the cards must call it on every render
 * and never under a condition.
 */
function usePatchnoteNarration({ title, description }: PictureCardProps, infix?: string, subtitle?: string) {
  const { t } = useTranslation('Patchnote.narration');
  return joinNarration([title, infix, t('.textBlockRole'), subtitle, description]);
}

/**
 * Falls back to the still image if gifSrc is empty, so AnimatedImage gets the same source twice.
 * The width is a share of the card in percent: 62 for the hero and 30 for patchnotes, which leaves
 * these more room for text.
 */
const CardPicture = ({
  imageSrc,
  gifSrc,
  width,
}: Pick<PictureCardProps, 'imageSrc' | 'gifSrc'> & { width: number }) => (
  <fast-div className="tidemark-card-picture" style={{ width: `${width}%` }}>
    <AnimatedImage imageSrc={imageSrc} gifSrc={gifSrc || imageSrc} aspectRatio={Image.AspectRatio['16:9']} />
  </fast-div>
);

/** What it is all about. */
export function TidemarkHeroCard({ subtitle, ...card }: PictureCardProps & { subtitle: string }) {
  const isDesktop = useBreakpoint(NARROW_CARD_REM) === 'desktop';
  // Serves both subtitle and description, so that they keep the same size. An empty subtitle is
  // left out together with the spacing above it, which avoids a double gap.
  const textType = isDesktop ? 'header5B' : 'body';
  return (
    <TidemarkCardFrame
      heroPadding
      textSide="right"
      narrationText={usePatchnoteNarration(card, undefined, subtitle)}
      displayContent={<CardPicture {...card} width={62} />}
      textContent={
        <>
          <Text type={isDesktop ? 'header4A' : 'header5A'} align="center">
            {card.title}
          </Text>
          {subtitle && (
            <>
              <Spacing size={3} />
              <Text type={textType} align="center">
                {subtitle}
              </Text>
            </>
          )}
          <Spacing size={3} />
          <Text type={textType} align="center">
            {card.description}
          </Text>
        </>
      }
    />
  );
}

interface PatchnoteCardProps extends PictureCardProps {
  textSide: 'left' | 'right';
  /** Its place among the cards, as it is read. */
  narrationInfix: string;
}

/** One of the things that have changed. */
export function PatchnoteCard({ textSide, narrationInfix, ...card }: PatchnoteCardProps) {
  // Affects just the size of the description; the title stays header5B at any width.
  const isDesktop = useBreakpoint(NARROW_CARD_REM) === 'desktop';
  return (
    <TidemarkCardFrame
      role="neutral100"
      textSide={textSide}
      narrationText={usePatchnoteNarration(card, narrationInfix)}
      displayContent={<CardPicture {...card} width={30} />}
      textContent={
        <>
          <Text type="header5B" align="left">
            {card.title}
          </Text>
          <Spacing size={3} />
          <Text type={isDesktop ? 'paragraphs' : 'captionLong'} align="left">
            {card.description}
          </Text>
        </>
      }
    />
  );
}

interface TidemarkFooterCardProps {
  title: string;
  description: string;
  /**
   * The children are narrowed to a string because they are also joined into the narration prefix.
   * These props are spread last onto the button, so a narrationPrefix, narrationSuffix or
   * horizontal given here wins over the card's own.
   */
  buttonProps: ButtonProps & { children: string };
}

/** Where to go from here. */
export const TidemarkFooterCard = ({ title, description, buttonProps }: TidemarkFooterCardProps) => (
  <TidemarkCardFrame
    textSide="left"
    middleSpacing={1}
    displayContent={
      <fast-div className="tidemark-card-button">
        <Button
          horizontal
          narrationPrefix={joinNarration([title, buttonProps.children])}
          narrationSuffix={description}
          {...buttonProps}
        />
      </fast-div>
    }
    textContent={
      <>
        <Spacing size={3} />
        <Text type="header5B" align="left">
          {title}
        </Text>
        <Spacing size={3} />
        <Text type="body" align="left">
          {description}
        </Text>
        <Spacing size={3} />
      </>
    }
  />
);
