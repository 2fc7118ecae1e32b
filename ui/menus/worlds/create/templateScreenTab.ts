/** The tabs of the screen with templates for new worlds, as paths name them. */
export enum TemplateScreenTab {
  Featured = 'featured-creators',
  Trovecard = 'trove-card',
  OwnedByMe = 'owned-by-me',
}
