/*
 * Renders GameplayApp into the root element; the built-ins are imported first.
 */
import '#runtime/builtIns';
import { GameplayApp } from '#ingame/gameplayApp';
import { render } from '#runtime/renderer/render';
import '#theme/fonts.css';
import './page.css';

render(<GameplayApp />, document.getElementById('root'));
