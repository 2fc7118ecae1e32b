/*
 * Adds the gameplay theme sheet before the page renders and removes it when the test ends, so that
 * later tests are not styled by it.
 */
import type { ReactNode } from 'react';
import { onTestFinished } from 'vitest';
import { GameplayApp } from '#ingame/gameplayApp';
import { themeSheets } from '#theme/variables/themeSheets';
import { gameplay } from '../ui/world/gameplay';
import { showPage, world } from './showScreen';

/** Shows the in-game page with its theme at one of its paths. */
export function showGameplay(path: string, page: ReactNode = <GameplayApp />): void {
  const sheet = document.head.appendChild(document.createElement('style'));
  sheet.textContent = themeSheets['gameplay-theme.css'];
  onTestFinished(() => sheet.remove());
  showPage(page, gameplay(world).values);
  // Comes after showPage, which starts the world whose history this changes.
  world.read('core.router').history.replace(path);
}
