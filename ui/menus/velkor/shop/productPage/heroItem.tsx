/*
 * Shows one part of the offer as a title with either a paragraph or a list, and optionally a tab
 * above and a picture. The optional props default to empty values, and an empty header or image
 * leaves out its element altogether. What is narrated follows the same choice between list and
 * paragraph as what is drawn.
 */
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { InfoCard } from './infoCard';
import './heroItem.css';

interface HeroItemProps {
  /** On a tab above the item. */
  header?: string;
  title: string;
  text?: string;
  /** In the place of the text. */
  listText?: readonly string[];
  image?: string;
}

/** A part of the offer, told at length. */
export function HeroItem({ header = '', title, text = '', listText = [], image = '' }: HeroItemProps) {
  const { t } = useTranslation('HeroItem');
  // The list wins when both are given: with one or more lines in listText, text is neither shown
  // nor narrated. An empty list falls back to text.
  const hasList = listText.length > 0;
  return (
    <>
      {header && <SectionTitleTag role="primary" label={header} />}
      <InfoCard narrationText={joinNarration([header, t('.role'), title, ...(hasList ? listText : [text])])}>
        <fast-div className="hero-item">
          <fast-div className="hero-item-texts">
            <Text type="body">{title}</Text>
            <Spacing size={3} />
            {hasList ? (
              <Text.List items={listText} />
            ) : (
              <Text type="captionLong" variant="dimmer">
                {text}
              </Text>
            )}
          </fast-div>
          {image && (
            <fast-div className="hero-item-picture">
              <Image src={image} aspectRatio={Image.AspectRatio['16:9']} imageRendering="pixelated" />
            </fast-div>
          )}
        </fast-div>
      </InfoCard>
    </>
  );
}
