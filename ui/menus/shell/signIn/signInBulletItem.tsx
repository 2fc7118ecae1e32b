import { Text, type TextProps } from '../../../primitives/text';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import './signInBulletItem.css';

interface SignInBulletItemProps {
  text: Facet<string>;
  type?: TextProps['type'];
}

/** A line of a list, read without its mark. */
export const SignInBulletItem = ({ text, type = 'captionLong' }: SignInBulletItemProps) => (
  <fast-div data-narrate={text}>
    <Text type={type} align="left" className="sign-in-bullet-item">
      {useFacetMap((shown) => `• ${shown}`, [], [text])}
    </Text>
  </fast-div>
);
