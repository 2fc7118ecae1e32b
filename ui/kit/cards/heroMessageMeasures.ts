/*
 * Writes the aspect ratio, the safe zone and the height of the title as style properties on the
 * picture element. The work starts one frame after the effect runs. A title without a height yet
 * is read again frame by frame, and after a fixed number of readings its height is estimated from
 * the text. An observer on the title measures again when its size changes.
 */
import { type RefObject, useEffect } from 'react';
import { nextFrame } from '#runtime/facets/frames';
import { observeElementRect } from '#runtime/services/scale/elementSize';
import { useSafeZone } from '#runtime/services/scale/safeZone';

/**
 * Width divided by height, kept as text because it goes straight into a style property: 16 / 9
 * gives 1.777777778.
 */
const aspectRatios = { '16:9': '1.777777778', '4:3': '1.333333333', '1:1': '1' } as const;
export type AspectRatio = keyof typeof aspectRatios;

const MOST_MEASUREMENTS = 11;
/** Longer titles are taken to need a second line. */
const LINE_LENGTH = 32;

interface Measured {
  /** Gets the measures as style properties. */
  pictureRef: RefObject<HTMLElement | null>;
  titleRef: RefObject<HTMLElement | null>;
  title: string;
  titleType: 'header3' | 'header5A';
  aspectRatio: AspectRatio;
}

/** Tells the style sheet what the picture needs to know to fit under the title. */
export function useHeroMessageMeasures({
  pictureRef,
  titleRef,
  title,
  titleType,
  aspectRatio,
}: Measured): void {
  const { top, bottom } = useSafeZone();
  // Only the length matters here: zero means that no room is needed, and otherwise it decides
  // between one and two estimated lines.
  const { length } = title;
  useEffect(() => {
    const set = (name: string, value: string) => pictureRef.current?.style.setProperty(name, value);
    const setTitleHeight = (height: string) => set('--heroMessageTitleHeight', height);
    let measurements = 0;
    let cancel = () => {};

    // A height of 0 means that the title is not laid out, so it is read again in the next frame.
    // The eleventh reading without a height gives up and estimates: 40 characters in header3
    // become twice the Header3 line height plus the spacing.
    const measureTitle = () => {
      const height = titleRef.current?.offsetHeight ?? 0;
      measurements += 1;
      if (height > 0) setTitleHeight(`${height}px`);
      else if (measurements < MOST_MEASUREMENTS) cancel = nextFrame(measureTitle);
      else {
        const lineHeight = `var(--typography${titleType[0]?.toUpperCase()}${titleType.slice(1)}LineHeight)`;
        const lineCount = length > LINE_LENGTH ? 2 : 1;
        setTitleHeight(`calc(${lineHeight} * ${lineCount} + var(--spacingSize4))`);
      }
    };
    cancel = nextFrame(() => {
      set('--heroMessageAspectRatioMultiple', aspectRatios[aspectRatio]);
      set('--safeZoneTop', `${top}px`);
      set('--safeZoneBottom', `${bottom}px`);
      if (length === 0) setTitleHeight('0px');
      else measureTitle();
    });
    const measureAgain = () => {
      cancel();
      measureTitle();
    };
    // with the window its lines change
    const stopObserving =
      length > 0 && titleRef.current ? observeElementRect(titleRef.current, measureAgain) : undefined;
    // Stops the pending frame as well as the observer, so that an old run cannot write over the
    // values of the next one.
    return () => {
      cancel();
      stopObserving?.();
    };
  }, [pictureRef, titleRef, titleType, aspectRatio, length, top, bottom]);
}
