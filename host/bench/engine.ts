import { GameEngine } from '../ui/gameEngine';

/** The game's end of the engine; the interface looks for it as its modules load, so this one comes first. */
export const engine = new GameEngine();
engine.answersLater = false;
window.engine = engine;
