/*
 * Renders MenusApp into the root element; the built-ins are imported first.
 */
import '#runtime/builtIns';
import { MenusApp } from '#menus/shell/menusApp';
import { render } from '#runtime/renderer/render';
import '#theme/fonts.css';
import './page.css';

render(<MenusApp />, document.getElementById('root'));
