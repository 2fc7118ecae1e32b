/** Texts of what players and owners set for the stories of a Velkor. */
export const storiesSettingsTexts = {
  'VelkorsStories.settings': {
    header: 'Stories of %s: settings',
    'personalSettings.header': 'For you alone',
    'personalSettings.member.header': 'For you alone',
    'personalSettings.description': 'Other members have settings of their own.',
    'personalSettings.badgeNotifSwitch.title': 'Count new stories',
    'personalSettings.badgeNotifSwitch.description':
      'A badge tells how many stories there are that you have not read.',
    'velkorWideSettings.header': 'For the whole Velkor',
    'velkorWideSettings.member.header': 'For the whole Velkor',
    'velkorWideSettings.description': 'You own this Velkor: these count for all its members.',
    'velkorWideSettings.velkorEvents.title': 'Events',
    'velkorWideSettings.velkorEvents.description': 'Great moments of the members join the stories.',
    'velkorWideSettings.storyCoordinates.title': 'Coordinates',
    'velkorWideSettings.storyCoordinates.description': 'Events tell where in the world they happened.',
    'velkorWideSettings.playerTimelineRequirement.title': 'Only play on the timeline',
    'velkorWideSettings.playerTimelineRequirement.description':
      'Nobody can play here without being seen on the timeline.',
    'velkorWideSettings.playerTimeline.title': 'Timeline',
    'velkorWideSettings.playerTimeline.description':
      'Members who agree to it can see when the others have played.',
    'moderation.title': 'Look after the stories',
    'moderation.dsescription': 'Read what members have reported, and take away what does not belong here.',
    'moderation.button': 'Reports (%s)',
    'inputLegend.select': 'Select',
  },
  VelkorsStories: {
    'OptOutModal.title': 'Leave the timeline?',
    'OptOutModal.message':
      'Other members will no longer see when you have played, and you will no longer see them.',
    'OptOutModal.confirm': 'Leave',
    'OptOutModal.cancel': 'Stay',
    'OptOutModal.enumeration': '%1$s of %2$s',
    'OptOutInGameModal.title': 'Not while you play',
    'OptOutInGameModal.message': 'Leave the world first. Then you can leave the timeline, too.',
    'OptOutInGameModal.confirm': 'OK',
  },
};
