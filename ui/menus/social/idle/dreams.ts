/*
 * Pairs each moving picture of the idle screen with a still one, so that the screen can go on
 * without motion. Both pictures of a pair must show the same thing, because the still one takes
 * the other's place when screen animations are turned off.
 */
import appleAnimation from '#assets/sleep_dream_apple.gif';
import appleStill from '#assets/sleep_dream_apple_still.png';
import diamondAnimation from '#assets/sleep_dream_diamond.gif';
import diamondStill from '#assets/sleep_dream_diamond_still.png';
import dirthutAnimation from '#assets/sleep_dream_dirthut.gif';
import dirthutStill from '#assets/sleep_dream_dirthut_still.png';
import pickaxeAnimation from '#assets/sleep_dream_pickaxe.gif';
import pickaxeStill from '#assets/sleep_dream_pickaxe_still.png';
import poppyAnimation from '#assets/sleep_dream_poppy.gif';
import poppyStill from '#assets/sleep_dream_poppy_still.png';
import vazerarAnimation from '#assets/sleep_dream_vazerar.gif';
import vazerarStill from '#assets/sleep_dream_vazerar_still.png';
import sleeperAnimation from '#assets/sleeping-player.gif';
import sleeperStill from '#assets/sleeping-player_still.png';

export const sleeper = { gifSrc: sleeperAnimation, imageSrc: sleeperStill };

/**
 * The idle screen draws one pair by the length of this list. Its test knows a dream by a file name
 * with sleep_dream_, so a new pair needs such names too.
 */
export const dreams = [
  { gifSrc: appleAnimation, imageSrc: appleStill },
  { gifSrc: vazerarAnimation, imageSrc: vazerarStill },
  { gifSrc: diamondAnimation, imageSrc: diamondStill },
  { gifSrc: dirthutAnimation, imageSrc: dirthutStill },
  { gifSrc: pickaxeAnimation, imageSrc: pickaxeStill },
  { gifSrc: poppyAnimation, imageSrc: poppyStill },
] as const;
