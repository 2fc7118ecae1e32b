import { render } from '../runtime/renderer/render';
import '../theme/fonts.css';
import { Menus } from './demonstration/menus';
import './page.css';

render(<Menus />, document.getElementById('root'));
