/*
 * Draws one bullet line whose mark is only visible: the narration attribute gets the bare text.
 */
import { Text, type TextProps } from '#primitives/text';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import './signInBulletItem.css';

interface SignInBulletItemProps {
  /**
   * May be a plain string or a facet; wrapping it lets one mapping add the mark to either.
   */
  text: FacetOr<string>;
  type?: TextProps['type'];
}

/** A line of a list, read without its mark. */
export const SignInBulletItem = ({ text, type = 'captionLong' }: SignInBulletItemProps) => (
  <fast-div data-narrate={text}>
    <Text type={type} align="left" className="sign-in-bullet-item">
      {useFacetMap((shown) => `• ${shown}`, [], [useFacetWrap(text)])}
    </Text>
  </fast-div>
);
