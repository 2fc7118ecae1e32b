/*
 * Builds the text blocks of a dialog: single texts, groups of paragraphs and lists. They all go
 * through one spoken block, which registers its narration with the dialog and can take the focus
 * to be read by itself. A group of paragraphs is one such block with one narration, while each
 * item of a list is a block of its own.
 */
import { Children, Fragment, type ReactNode } from 'react';
import { useHasChildFocusable } from '#primitives/childFocusables';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Spacing, type SpacingSize } from '#primitives/spacing';
import { Text, type TextProps } from '#primitives/text';
import { Map } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useModalNarrationPart } from './modalNarration';
import './modalTexts.css';

interface SpokenBlockProps {
  narrationText: FacetOr<string>;
  className: string;
  children: ReactNode;
}

/** Takes focus only among other things that do: alone, the whole scrolling region does it in its place. */
function SpokenBlock({ narrationText, className, children }: SpokenBlockProps) {
  // Registered whether or not the block can take the focus, so the reading of the whole dialog
  // includes it in both cases.
  useModalNarrationPart(narrationText);
  return (
    <InteractivePrimitive.Maybe
      isInteractive={useHasChildFocusable()}
      className={joinClassNames('modal-spoken-block', className)}
      classNameFocused={focusOutlineClassName}
      narrationText={narrationText}
    >
      <FocusOutline inset />
      {children}
    </InteractivePrimitive.Maybe>
  );
}

interface ModalTextProps {
  children?: TextProps['children'];
  /**
   * Given apart from the children, since what is read is not derived from what is shown.
   */
  narrationText: FacetOr<string>;
  image?: ReactNode;
  center?: boolean;
}

/**
 * The gap belongs to the image: a text without one gets no space above it.
 */
export const ModalText = ({ children, narrationText, image, center = false }: ModalTextProps) => (
  <SpokenBlock
    narrationText={narrationText}
    className={joinClassNames('modal-text', center && 'modal-text-centered')}
  >
    {image && (
      <>
        {image}
        <Spacing size={4} />
      </>
    )}
    <Text type="captionLong" align={center ? 'center' : 'left'} overflowWrap="break-word">
      {children}
    </Text>
  </SpokenBlock>
);

interface ModalParagraphsProps {
  /** One block each; empty ones are left out. */
  children?: ReactNode;
  narrationText: FacetOr<string>;
  /**
   * null leaves out the gaps between the blocks, while undefined falls back to the default size.
   */
  spaceBetweenParagraphs?: SpacingSize | null;
  center?: boolean;
}

export function ModalParagraphs({
  children,
  narrationText,
  spaceBetweenParagraphs = 5,
  center = false,
}: ModalParagraphsProps) {
  // Children.toArray already drops null, undefined and booleans; the filter also drops empty
  // strings and the number 0. It has to run before the indexes are given out: if an empty first
  // child kept index 0, the first visible paragraph would get a gap above it.
  const paragraphs = Children.toArray(children).filter(Boolean);
  return (
    <SpokenBlock narrationText={narrationText} className="modal-paragraphs">
      {paragraphs.map((paragraph, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a block belongs to its place
        <Fragment key={index}>
          {index > 0 && spaceBetweenParagraphs && <Spacing size={spaceBetweenParagraphs} />}
          <fast-div className={center ? 'modal-paragraph-centered' : ''}>{paragraph}</fast-div>
        </Fragment>
      ))}
    </SpokenBlock>
  );
}

export enum ListType {
  Ordered = 'ordered',
  Unordered = 'unordered',
}

interface ModalListItemProps {
  /** From 0. */
  index: number;
  text: Facet<string>;
  listType: ListType;
}

/**
 * The number of an ordered item carries meaning and is spoken, but a bullet is only shown. At
 * index 0 the text 'Open the door' is shown and read as '1. Open the door' in an ordered list; in
 * an unordered one it is shown as '• Open the door' and read without the bullet.
 */
export function ModalListItem({ index, text, listType }: ModalListItemProps) {
  const isOrdered = listType === ListType.Ordered;
  const marker = isOrdered ? `${index + 1}.` : '•';
  const shown = useFacetMap((current) => `${marker} ${current}`, [marker], [text]);
  return (
    <SpokenBlock narrationText={isOrdered ? shown : text} className="modal-list-item">
      <Text
        type="captionLong"
        align="left"
        className={isOrdered ? 'modal-list-text-ordered' : 'modal-list-text'}
      >
        {shown}
      </Text>
    </SpokenBlock>
  );
}

interface ModalListProps {
  items: FacetOr<readonly string[]>;
  listType?: ListType;
}

/**
 * Wrapping lets a plain array and a facet take the same way through Map. A gap follows each item
 * but the last, so three items have two gaps between them.
 */
export const ModalList = ({ items, listType = ListType.Unordered }: ModalListProps) => (
  <Map array={useFacetWrap(items)}>
    {(text, index, length) => (
      <>
        <ModalListItem index={index} text={text} listType={listType} />
        {index < length - 1 && <Spacing size={2} />}
      </>
    )}
  </Map>
);

export const ModalOrderedList = ({ items }: Pick<ModalListProps, 'items'>) => (
  <ModalList items={items} listType={ListType.Ordered} />
);
