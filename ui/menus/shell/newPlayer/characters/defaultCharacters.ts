/*
 * Maps the id of each default character to its two bundled pictures and counts the entries. The
 * doll column and the grid look up the same id here, one for the large picture and the other for
 * the small one, and the grid uses the count as the total in its narration.
 */
import adaDoll from '#assets/character-doll-ada.png';
import bramDoll from '#assets/character-doll-bram.png';
import chidiDoll from '#assets/character-doll-chidi.png';
import dilysDoll from '#assets/character-doll-dilys.png';
import emreDoll from '#assets/character-doll-emre.png';
import freyaDoll from '#assets/character-doll-freya.png';
import goroDoll from '#assets/character-doll-goro.png';
import hanaDoll from '#assets/character-doll-hana.png';
import ivoDoll from '#assets/character-doll-ivo.png';
import ada from '#assets/character-thumbnail-ada.png';
import bram from '#assets/character-thumbnail-bram.png';
import chidi from '#assets/character-thumbnail-chidi.png';
import dilys from '#assets/character-thumbnail-dilys.png';
import emre from '#assets/character-thumbnail-emre.png';
import freya from '#assets/character-thumbnail-freya.png';
import goro from '#assets/character-thumbnail-goro.png';
import hana from '#assets/character-thumbnail-hana.png';
import ivo from '#assets/character-thumbnail-ivo.png';

/**
 * An entry needs both pictures. An id that is not in the table gives `undefined`, which the
 * readers meet with `?.`, so such a character has no picture source.
 */
interface CharacterPictures {
  /**
   * Shown large for the selected character.
   */
  doll: string;
  /**
   * Shown in the grid, selected or not.
   */
  thumbnail: string;
}

/** The pictures of the characters that every game has, by the id of each. */
export const defaultCharacterIds: { readonly [id: string]: CharacterPictures | undefined } = {
  'b789cb38-5f14-4dc9-be15-e10dc52ba91b': { doll: adaDoll, thumbnail: ada },
  '2e662265-1aab-40ce-80c2-934a0a20d41a': { doll: bramDoll, thumbnail: bram },
  '399bae94-f074-4d64-af8a-b4634ef0fc15': { doll: chidiDoll, thumbnail: chidi },
  'a40ade20-c28a-4d34-973b-233ec1284d5a': { doll: dilysDoll, thumbnail: dilys },
  'fd5c1e0a-5ba3-4467-951b-17103e740a94': { doll: emreDoll, thumbnail: emre },
  'f15a3e5c-26ce-48fc-a2b1-080d18d2acfa': { doll: freyaDoll, thumbnail: freya },
  '6c8f57cb-fb91-42d2-b621-cd806784cdab': { doll: goroDoll, thumbnail: goro },
  'a3dd013e-2f63-4379-b17e-3c35450305ca': { doll: hanaDoll, thumbnail: hana },
  '820a57a6-6eb4-4c1a-9a8d-328c107b477d': { doll: ivoDoll, thumbnail: ivo },
};

/**
 * Derived from the table, so a new entry changes the narrated total by itself; the nine entries
 * make "2 of 9" for the second thumbnail.
 */
export const defaultCharacterCount = Object.keys(defaultCharacterIds).length;
