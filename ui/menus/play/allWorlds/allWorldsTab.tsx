import { ScrollView } from '../../../primitives/scrollView';
import { Text } from '../../../primitives/text';

const TEXT = 'The worlds are not built yet.';

export const AllWorldsTab = () => (
  <ScrollView emptyFocusableNarrationText={TEXT}>
    <Text type="body">{TEXT}</Text>
  </ScrollView>
);
