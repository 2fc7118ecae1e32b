/** How a text about an event names several players. */
export enum EventGroupType {
  List = 0,
  NoCallsign = 1,
}

/**
 * What the table holds for an event. Size and id together form the translation key, as in
 * '.medium.NewMember'.
 */
export interface VelkorEventInfo {
  /** How much room the event gets in the feed. */
  treatmentSize: 'large' | 'medium';
  /**
   * If it is absent, a medium event with several players is told as if only the first had taken
   * part.
   */
  groupType?: EventGroupType;
  /** Makes more parameters of the event's text out of what the event carries. */
  metadataTransform?: (metadata: string) => readonly string[];
}

const large: VelkorEventInfo = { treatmentSize: 'large' };
const medium: VelkorEventInfo = { treatmentSize: 'medium' };
/**
 * With several players, these use the '.grouped' text with the names as its first parameter;
 * mediumNoCallsign uses the same kind of key without names.
 */
const mediumList: VelkorEventInfo = { ...medium, groupType: EventGroupType.List };
const mediumNoCallsign: VelkorEventInfo = { ...medium, groupType: EventGroupType.NoCallsign };

/**
 * The ids serve three purposes: they are looked up for an event, they end up in the translation
 * keys, and they name the picture files, as in event-NewMember.png. Renaming one means changing
 * all three together.
 */
export const velkorEventTable: Readonly<Record<string, VelkorEventInfo>> = {
  FirstEnderDragonDefeated: large,
  FirstWitherDefeated: large,
  '250HostileMobs': mediumList,
  AllMobNameEasterEggs: mediumList,
  CookEverything: medium,
  DefeatEnderdragon: mediumNoCallsign,
  DefeatWither: mediumNoCallsign,
  DiamondEverything: mediumList,
  FirstAbandonedMineshaftFound: medium,
  FirstAncientCityFound: medium,
  FirstBadlandsFound: medium,
  FirstConduit: medium,
  FirstDiamondFound: medium,
  FirstEnchantment: mediumList,
  FirstEndPortal: medium,
  FirstFullyExploredMap: medium,
  FirstMushroomFieldFound: medium,
  FirstNetherFortressFound: medium,
  FirstCraftedNetherite: mediumList,
  FirstNetherPortalLit: medium,
  FirstPeakMountainFound: medium,
  FirstPillagerOutpostFound: medium,
  FirstPoweredBeacon: medium,
  FirstWoodlandMansionFound: medium,
  NamedMob: { ...medium, metadataTransform: (name) => [name] },
  NamedMobDies: medium,
  NewMember: mediumList,
  PillagerCaptainDefeated: medium,
  VelkorCreated: medium,
  SlotSwitch: medium,
};

/**
 * Vite resolves this pattern at build time, so it has to stay a literal. The eager import makes
 * the pictures available at once, without a promise for each.
 */
const pictures = import.meta.glob<string>('../../../assets/event-*.png', { eager: true, import: 'default' });
/**
 * The path is put together exactly as the glob spells its keys; any difference, even in the folder
 * part, would give undefined instead of an error.
 */
const velkorEventImages: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.keys(velkorEventTable).map((id) => [id, pictures[`../../../assets/event-${id}.png`]]),
);

/** Newer games may know events that this table lacks. */
export const isVelkorEvent = (eventId: string): boolean => Object.hasOwn(velkorEventTable, eventId);

/**
 * Asks for an own key first, so that inherited names such as 'constructor' don't pass for events.
 * An unknown id is logged, and getVelkorEventText turns the undefined into its '.invalid' text.
 */
export function getVelkorEventInfo(eventId: string): VelkorEventInfo | undefined {
  if (isVelkorEvent(eventId)) return velkorEventTable[eventId];
  console.error(`Error in getVelkorEventInfo: ${eventId} not found`);
  return undefined;
}

export function getVelkorEventTreatmentSize(eventId: string): VelkorEventInfo['treatmentSize'] | undefined {
  if (isVelkorEvent(eventId)) return velkorEventTable[eventId]?.treatmentSize;
  console.error(`Error in getVelkorEventTreatmentSize: ${eventId} not found`);
  return undefined;
}

/**
 * Stays silent about an unknown id, unlike the two lookups above, and just gives undefined.
 */
export const getVelkorEventImage = (eventId: string): string | undefined =>
  isVelkorEvent(eventId) ? velkorEventImages[eventId] : undefined;
