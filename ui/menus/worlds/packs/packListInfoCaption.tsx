import { Spacing } from '#primitives/spacing';
import { Text, type TextProps } from '#primitives/text';

/** What there is to know about a list of packs, below it. */
export const PackListInfoCaption = ({ text }: { text: TextProps['children'] }) => (
  <>
    <Spacing size={1} />
    <Text type="captionShort" variant="dimmer">
      {text}
    </Text>
  </>
);
