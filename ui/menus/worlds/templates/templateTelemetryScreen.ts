/** The names of the tabs in telemetry. */
export enum TemplateTelemetryScreen {
  TrovecardTab = 'TrovecardTab',
  FeaturedCreatorsTab = 'FeaturedCreatorsTab',
  OwnedByMeTab = 'OwnedByMeTab',
}
