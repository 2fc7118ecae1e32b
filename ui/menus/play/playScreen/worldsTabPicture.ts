import usual from '../../../assets/UI_Menu_WorldsTab.png';
import rare from '../../../assets/UI_Menu_WorldsTab_Alt01.png';
import rarest from '../../../assets/UI_Menu_WorldsTab_Alt02.png';

/** `roll` throws a die with that many sides. */
export function chooseWorldsTabPicture(roll: (sides: number) => number): string {
  if (roll(9600) === 9600) return rarest;
  return roll(100) === 10 ? rare : usual;
}

/** A surprise for players who look closely; it stays as long as the page. */
export const worldsTabPicture = chooseWorldsTabPicture((sides) => Math.ceil(Math.random() * sides));
