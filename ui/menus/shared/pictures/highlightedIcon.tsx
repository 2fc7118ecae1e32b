/*
 * Stacks a square picture, an optional border and a sprite animation whose light runs over both.
 * The `selected` facet drives the light alone; picture and border stay as they are.
 */
import highlight from '#assets/icon-highlight-spritesheet.png';
import { SpriteAnimation } from '#kit/icons/spriteAnimation';
import { Image } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './highlightedIcon.css';

/** Of the whole sheet, in rem: eight frames and the one that stays. */
const sheetSizes = {
  small: { width: 21.6, height: 2.4 },
  large: { width: 36, height: 4 },
};

interface HighlightedIconProps {
  iconSrc: FacetOr<string>;
  /**
   * Inverted into the animation's `disabled`: false keeps the light off, true lets its eight
   * frames run once in 500 ms.
   */
  selected?: FacetOr<boolean>;
  border?: boolean;
  /**
   * Picks the CSS class and the sheet size together. Both sheets are nine squares wide: 21.6 / 2.4
   * = 9 and 36 / 4 = 9.
   */
  variant?: keyof typeof sheetSizes;
}

/** The picture of something to choose, over which a light runs when it is chosen. */
export const HighlightedIcon = ({
  iconSrc,
  selected = false,
  border = false,
  variant = 'small',
}: HighlightedIconProps) => (
  <fast-div className={`highlighted-icon highlighted-icon-${variant}`}>
    <Image src={iconSrc} aspectRatio={Image.AspectRatio['1:1']} imageRendering="pixelated" />
    {border && <Border />}
    <SpriteAnimation
      src={highlight}
      frames={8}
      duration={500}
      repeat={1}
      {...sheetSizes[variant]}
      imageRendering="pixelated"
      className="highlighted-icon-light"
      disabled={useFacetMap((isSelected) => !isSelected, [], [useFacetWrap(selected)])}
    />
  </fast-div>
);

/**
 * A component of its own, so that its colour hook may be left out along with the border.
 */
const Border = () => (
  <fast-div className={joinClassNames('highlighted-icon-border', useColorTokens('neutral').border.base)} />
);
