/** English texts of the menus' lists and cards, by component. */
export const listTexts: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  SectionList: { groupNarration: '%1$s . Section %2$s of %3$s' },
  SideMenu: { narrationRoleMenu: 'Menu' },
  'SideMenu.ListItem': {
    narrationRoleMenuItem: 'Menu item',
    narrationIndex: '%1$s of %2$s',
    narrationSelected: 'Selected',
    narrationUnselected: 'Not selected',
  },
  Card: { narrationComponentTypeButton: 'Button' },
  HeroMessage: { buttonPosition: '%1$s of %2$s' },
};
