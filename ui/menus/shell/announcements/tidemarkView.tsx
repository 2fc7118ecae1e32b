/*
 * Lays out a version's news as one scrolling column: a hero card from the message itself, a card
 * for each patchnote, and a footer card with a button. Missing texts and pictures of the message
 * become empty strings on the way to the cards. A press on the footer button goes to the caller
 * together with the button's data, so the view decides nothing about what it does.
 */
import type { RefObject } from 'react';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { placeInList } from '#kit/shared/placeInList';
import { ScrollView } from '#primitives/scrollView';
import type { Message, MessageButton } from '#runtime/catalogue/messages';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { findMessageImage } from '../messages/messageParts';
import { PatchnoteCard, TidemarkFooterCard, TidemarkHeroCard } from './tidemarkCards';
import './tidemarkView.css';

interface TidemarkViewProps {
  /**
   * Asks for just the fields that it reads, so a caller can show the cards without having a
   * complete message.
   */
  message: Pick<Message, 'header' | 'subtitle' | 'body' | 'images' | 'tidemark'>;
  onButtonClick: (button: MessageButton) => void;
  scrollViewRef?: RefObject<HTMLElement | null>;
  hideOuterBorders?: boolean;
}

/** The news of a new version, card by card. */
export function TidemarkView({
  message,
  onButtonClick,
  scrollViewRef,
  hideOuterBorders = false,
}: TidemarkViewProps) {
  const { t } = useTranslation('TidemarkContent');
  const { border } = useColorTokens('neutral80');
  const { header, subtitle, body, tidemark } = message;
  // Has to stay below the hooks above, since React needs them to run in the same order on every
  // render, with or without tidemark data.
  if (!tidemark) return null;
  // May be missing. Both sources of the hero card are then empty, and the card is drawn all the
  // same.
  const picture = findMessageImage(message, 'Primary');
  // The patchnotes alternate sides by index and are counted together with the hero card, but
  // without the footer card. With three notes, the first has index 0, gets its text on the right
  // and is placed by placeInList(1, 4); the last has index 2, is on the right again and gets
  // placeInList(3, 4).
  const { footerTitle, footerBody, footerButton, patchnotes } = tidemark;
  return (
    <fast-div className={joinClassNames('tidemark', !hideOuterBorders && 'tidemark-bordered', border.base)}>
      <ScrollView floating innerRef={scrollViewRef}>
        <TidemarkHeroCard
          imageSrc={picture?.nonAnimatedUrl ?? ''}
          gifSrc={picture?.animatedUrl ?? ''}
          title={header ?? ''}
          subtitle={subtitle ?? ''}
          description={body ?? ''}
        />
        <BevelDivider />
        {patchnotes.map((note, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: notes have no names, and stay in their order
          <fast-div key={index}>
            <PatchnoteCard
              textSide={index % 2 === 0 ? 'right' : 'left'}
              imageSrc={note.image.nonAnimatedUrl}
              gifSrc={note.image.animatedUrl}
              title={note.title}
              description={note.body}
              // the card above all notes is the first
              narrationInfix={t('.narration.enumeration', placeInList(index + 1, patchnotes.length + 1))}
            />
            <BevelDivider />
          </fast-div>
        ))}
        <TidemarkFooterCard
          title={footerTitle}
          description={footerBody}
          buttonProps={{
            children: footerButton.text,
            inputLegend: footerButton.text,
            gamepadAlias: 'TidemarkFooterButton',
            // Passes on the whole footerButton instead of the click event, as the caller needs the
            // button to know what was pressed.
            onClick: () => onButtonClick(footerButton),
          }}
        />
      </ScrollView>
    </fast-div>
  );
}
