import type { RouterHistory } from '#runtime/catalogue/runtimeServices';

/** "/a?b#c" and "/a#c" both give "/a". */
const withoutQuery = (path: string): string => path.split(path.includes('?') ? '?' : '#')[0] ?? '';

/**
 * Refuses what a second press on the same button would do: push the route that was just pushed, or go back
 * again before the game has answered.
 */
export function createNavigationGuard() {
  let lastPushedPath = '';
  let backFromPath = '';
  let currentPath = '';
  /** Two entries in a row may have the same path: only their number tells that the game has answered. */
  let backFromLength = 0;
  let currentLength = 0;
  /** The next history is taken as the answer to a push or a go-back of the page. */
  let isAnswerDue = false;
  /** How often the page has asked for either. */
  let departures = 0;
  /** The last of them that has cost a step in place. */
  let prevailed = 0;

  return {
    follow({ action, list }: RouterHistory): void {
      const current = list.at(-1);
      if (!isAnswerDue) {
        if (action === 'POP') {
          backFromPath = lastPushedPath;
          backFromLength = currentLength;
          lastPushedPath = '';
        } else if (action === 'PUSH' && current) {
          lastPushedPath = current.pathname;
          backFromPath = '';
        }
      }
      isAnswerDue = false;
      currentPath = current?.pathname ?? '';
      currentLength = list.length;
    },

    admitsPush(path: string): boolean {
      const pushedPath = withoutQuery(path);
      if (pushedPath === lastPushedPath) return false;
      lastPushedPath = pushedPath;
      backFromPath = '';
      isAnswerDue = true;
      departures += 1;
      return true;
    },

    admitsGoBack(): boolean {
      if (currentPath === backFromPath && currentLength === backFromLength) return false;
      backFromPath = currentPath;
      backFromLength = currentLength;
      lastPushedPath = '';
      isAnswerDue = true;
      departures += 1;
      return true;
    },

    /**
     * While the page is about to leave an entry, a step in place would hit the one behind. Asked again, the game must have
     * refused to leave.
     */
    admitsReplace(): boolean {
      if (!isAnswerDue || prevailed === departures) return true;
      prevailed = departures;
      return false;
    },

    getDeparture: () => (isAnswerDue ? departures : undefined),
  };
}

export type NavigationGuard = ReturnType<typeof createNavigationGuard>;
