/** Texts of the screen from which all worlds are played. */
export const playScreenTexts = {
  PlayScreen: {
    title: 'Play',
    allWorlds: 'Worlds (%s)',
    velkors: 'Velkors',
    servers: 'Servers',
    'narration.title': 'Play',
    friendsDrawerShortcut: 'Press %s for your friends',
    mobileFriendsDrawerNarration: 'Your friends are behind the button at the top right',
  },
};
