import { ScrollView } from '../../../primitives/scrollView';
import { Text } from '../../../primitives/text';

const TEXT = 'The Velkors are not built yet.';

export const VelkorsTab = () => (
  <ScrollView emptyFocusableNarrationText={TEXT}>
    <Text type="body">{TEXT}</Text>
  </ScrollView>
);
