const SHOWN_MS = 4000;

let timer: ReturnType<typeof setTimeout>;

/** The game's short messages at the bottom of the screen. */
export function showSnackbar(place: HTMLElement, text: string): void {
  place.textContent = text;
  place.hidden = false;
  clearTimeout(timer);
  timer = setTimeout(() => {
    place.hidden = true;
  }, SHOWN_MS);
}
