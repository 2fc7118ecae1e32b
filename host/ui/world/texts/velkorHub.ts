/** Texts of the hub of a Velkor. */
export const velkorHubTexts = {
  'Velkors.VelkorsHub': { VelkorHub: 'Hub', VelkorHubHeader: 'Hub of %s' },
  VelkorsFeedModeration: { header: 'Stories on %1$s (%2$s)' },
};
