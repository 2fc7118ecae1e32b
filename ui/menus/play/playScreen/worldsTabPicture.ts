import usual from '#assets/UI_Menu_WorldsTab.png';
import rare from '#assets/UI_Menu_WorldsTab_Alt01.png';
import rarest from '#assets/UI_Menu_WorldsTab_Alt02.png';

/** Throws a die with that many sides. */
const roll = (sides: number): number => Math.ceil(Math.random() * sides);

/** A surprise for players who look closely; it stays as long as the page. */
export const worldsTabPicture = roll(9600) === 9600 ? rarest : roll(100) === 10 ? rare : usual;
