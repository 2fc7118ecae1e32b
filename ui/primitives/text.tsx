import { Fragment, type ReactNode, type RefObject, useContext, useRef } from 'react';
import { type FacetOr, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { type Facet, isFacet, NO_VALUE } from '#runtime/facets/values';
import { AccessibleGuiScaleContext } from '#runtime/services/scale/guiScale';
import { useRole, useSemanticTokens } from '#theme/tokens/tokenAccess';
import { useFormattingCodes } from './formattingCodes';
import { Spacing } from './spacing';
import { composeTextClassName, FontWeight, type TextStyle } from './typography';
import './text.css';

type StyleProps = { [K in keyof TextStyle]?: FacetOr<TextStyle[K]> };

export interface TextProps extends StyleProps {
  children?: ReactNode | Facet<string>;
  /** "div", "p", or anything else for a span. */
  tag?: FacetOr<string | undefined>;
  innerRef?: RefObject<HTMLElement | null>;
  /** Marks the text for those who collect what a whole part says. */
  shouldNarrate?: FacetOr<boolean>;
  'data-narrate-after'?: FacetOr<string | undefined>;
}

/** Plain where it can be: a page has thousands of texts, and few of them change their style. */
function useTextClassName(style: StyleProps): FacetOr<string> {
  const { type } = style;
  const accessible = useContext(AccessibleGuiScaleContext);
  // other texts have the same height at every scale
  const canBeAccessible = isFacet(type) || type === 'paragraphs' || type === 'captionLong';
  return useMappedSettings(
    {
      type,
      align: style.align,
      verticalAlign: style.verticalAlign,
      shadow: style.shadow,
      fontWeight: style.fontWeight,
      whiteSpace: style.whiteSpace,
      role: style.role,
      interactive: style.interactive,
      disableable: style.disableable,
      variant: style.variant,
      overflowWrap: style.overflowWrap,
      className: style.className,
      indent: style.indent,
      overflowEllipsis: style.overflowEllipsis,
      isAccessible: canBeAccessible && accessible,
      colors: useSemanticTokens().color,
      currentRole: useRole(),
    },
    composeTextClassName,
  );
}

const elements: Readonly<Record<string, 'fast-div' | 'fast-p'>> = { div: 'fast-div', p: 'fast-p' };

/** All visible texts go through here. */
export function Text({
  children,
  tag,
  innerRef,
  shouldNarrate,
  'data-narrate-after': narrateAfter,
  ...style
}: TextProps) {
  const className = useTextClassName(style);
  const type = useFacetUnwrap(style.type);
  const givenTag = useFacetUnwrap(tag);
  const shownTag =
    givenTag === undefined || givenTag === NO_VALUE ? (type === 'paragraphs' ? 'p' : 'div') : givenTag;
  const Tag = elements[shownTag] ?? 'fast-span';
  const narration =
    shouldNarrate === undefined ? {} : { 'data-narrate': shouldNarrate, 'data-narrate-after': narrateAfter };
  return (
    <Tag ref={innerRef} className={className} {...narration}>
      {isFacet(children) ? <fast-text text={children as Facet<string>} /> : children}
    </Tag>
  );
}

/** A bulleted list. */
function TextList({ items }: { items: FacetOr<readonly string[]> }) {
  const shown = useFacetUnwrap(items);
  if (shown === NO_VALUE) return null;
  return shown.map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat, and hold no state
    <Fragment key={index}>
      <fast-div className="text-list-item">
        <Text type="body">•</Text>
        <Text type="paragraphs" indent>
          {item}
        </Text>
      </fast-div>
      {index < shown.length - 1 && <Spacing size={2} />}
    </Fragment>
  ));
}

interface FormattedTextProps extends Pick<TextProps, 'type' | 'shadow' | 'align' | 'overflowWrap'> {
  children: FacetOr<string>;
}

/** Shows the colours that the game's formatting codes ask for. */
function FormattedText({ children, ...style }: FormattedTextProps) {
  const ref = useRef<HTMLElement>(null);
  useFormattingCodes(ref, useFacetWrap(children));
  return <Text {...style} tag="p" innerRef={ref} />;
}

Text.FontWeight = FontWeight;
Text.List = TextList;
Text.FormattingCodes = FormattedText;
