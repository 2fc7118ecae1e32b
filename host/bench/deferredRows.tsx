/*
 * Measures how 1,000 heavy rows mount through `DeferredMount` and how long mouse presses wait
 * meanwhile. Two arrays fill during the mounting: a wrapper around `requestAnimationFrame` records
 * the length of each callback, and a `mousedown` listener records each delay. When `End` has
 * mounted, the promise resolves, the page is put back as it was, and the sorted samples are
 * reduced to a middle and a highest value.
 */
import { useEffect } from 'react';
import { DeferredMount, DeferredMountProvider } from '#runtime/facets/deferredMount';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';

const ROWS = Array.from({ length: 1000 }, (_, index) => index);
const CELLS = Array.from({ length: 40 }, (_, index) => index);

export interface DeferredMounting {
  frames: number;
  /** Milliseconds of mounting in one frame. */
  usualFrame: number;
  longestFrame: number;
  presses: number;
  /** Milliseconds from a press of the mouse to its handler. */
  usualAnswer: number;
  slowestAnswer: number;
}

function HeavyRow({ row }: { row: number }) {
  return (
    <fast-div>
      {CELLS.map((cell) => (
        <fast-div key={cell}>
          <fast-text text={createFacet({ initialValue: `${row}.${cell}` })} />
        </fast-div>
      ))}
    </fast-div>
  );
}

/**
 * Stands after the rows and reports its own mounting, so the figures cover the whole list only as
 * long as it is mounted last.
 */
function End({ onMounted }: { onMounted: () => void }) {
  useEffect(onMounted, [onMounted]);
  return null;
}

/**
 * Needs ascending values. Of four values, a share of 0.5 takes index 1, the lower of the middle
 * two, and a share of 1 takes the last. The result keeps one decimal, and an empty list gives 0.
 */
const at = (sorted: readonly number[], share: number) =>
  Math.round((sorted[Math.floor((sorted.length - 1) * share)] ?? 0) * 10) / 10;

/** Mounts a long list frame by frame while somebody presses the mouse. */
export async function mountDeferredRows(): Promise<DeferredMounting> {
  // presses that waited for earlier work don't count
  await new Promise((resolve) => setTimeout(resolve, 200));
  const frames: number[] = [];
  const answers: number[] = [];
  const requestFrame = window.requestAnimationFrame;
  // Each callback is an entry of its own, so two callbacks run in one frame count as two.
  window.requestAnimationFrame = (step) =>
    requestFrame((time) => {
      const start = performance.now();
      step(time);
      frames.push(performance.now() - start);
    });
  // `event.timeStamp` and `performance.now()` count from the same origin, so the difference is the
  // time the press spent waiting.
  const onPress = (event: MouseEvent) => answers.push(performance.now() - event.timeStamp);
  window.addEventListener('mousedown', onPress);

  const box = document.body.appendChild(document.createElement('div'));
  let unmount = () => {};
  await new Promise<void>((resolve) => {
    unmount = render(
      <DeferredMountProvider>
        {ROWS.map((row) => (
          <DeferredMount key={row}>
            <HeavyRow row={row} />
          </DeferredMount>
        ))}
        <DeferredMount>
          <End onMounted={resolve} />
        </DeferredMount>
      </DeferredMountProvider>,
      box,
    );
  });
  unmount();
  box.remove();
  window.removeEventListener('mousedown', onPress);
  window.requestAnimationFrame = requestFrame;

  frames.sort((a, b) => a - b);
  answers.sort((a, b) => a - b);
  return {
    frames: frames.length,
    usualFrame: at(frames, 0.5),
    longestFrame: at(frames, 1),
    presses: answers.length,
    usualAnswer: at(answers, 0.5),
    slowestAnswer: at(answers, 1),
  };
}
