import { ScrollView } from '../../../primitives/scrollView';
import { Text } from '../../../primitives/text';

const TEXT = 'The servers are not built yet.';

export const ServersTab = () => (
  <ScrollView emptyFocusableNarrationText={TEXT}>
    <Text type="body">{TEXT}</Text>
  </ScrollView>
);
