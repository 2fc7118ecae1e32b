/** The tabs of the social drawer, each by the key of its label. */
export enum SocialDrawerTab {
  People = 'peopleTabButtonLabel',
  Party = 'partyTabButtonLabel',
  World = 'currentWorldTabLabel',
}
