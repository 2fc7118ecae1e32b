import { SocialDrawerTab } from '../drawer/socialDrawerTab';
import { SocialDrawerTabEmptyState } from '../drawer/socialDrawerTabEmptyState';

export const PartyTab = () => <SocialDrawerTabEmptyState tab={SocialDrawerTab.Party} />;
