/**
 * Asks the player to join the timeline. The timeline's own file fills the same scope with other
 * keys, so neither overwrites the other.
 */
export const storiesTexts = {
  'VelkorsStories.messages.timelineOptIn': {
    requiredTitle: 'Show when you play?',
    'ownerRequire.title': 'The owner asks for it',
    'ownerRequire.body': 'Whoever plays on this Velkor is seen on its timeline.',
    body: 'All members can then see when you have played there, and for how long.',
    button: 'Show it',
    maybeLaterButton: 'Maybe later',
  },
};
