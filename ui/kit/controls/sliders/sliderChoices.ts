import { useState } from 'react';
import { useFacetEffect } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

function createSliderChoices() {
  let unanswered: number[] = [];
  return {
    add: (index: number) => void unanswered.push(index),
    /** The last one, until the owner shows it. */
    getLast: () => unanswered.at(-1),
    answer(index: number) {
      const place = unanswered.indexOf(index);
      // what was not chosen here is the owner's own, and counts alone
      unanswered = place < 0 ? [] : unanswered.slice(place + 1);
    },
    forget() {
      unanswered = [];
    },
  };
}

/** Remembers the places that the player chooses: the owner may answer each of them several steps later. */
export function useSliderChoices(selectedIndex: Facet<number>) {
  const [choices] = useState(createSliderChoices);
  useFacetEffect(choices.answer, [], [selectedIndex]);
  return choices;
}
