import { ScrollView } from '../../../primitives/scrollView';
import { Text } from '../../../primitives/text';
import { useTranslation } from '../../../runtime/services/translation';
import { OnlineContentKind } from '../../shared/online/signInRequired';
import { OnlineTab } from '../online/onlineTab';

const TEXT = 'The Velkors are not built yet.';

/** The player's own Velkors, and those that they have joined. */
export function VelkorsTab() {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const notBuilt = (
    <ScrollView emptyFocusableNarrationText={TEXT}>
      <Text type="body">{TEXT}</Text>
    </ScrollView>
  );
  return (
    <OnlineTab
      kind={OnlineContentKind.VELKORS}
      noInternetText={t('.noInternetMessage')}
      signedOut={notBuilt}
      blocked={notBuilt}
    >
      {notBuilt}
    </OnlineTab>
  );
}
