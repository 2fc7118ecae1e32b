/*
 * Shows the furnace by handing its template to the shared TemplateScreen.
 */
import { TemplateScreen } from './templateScreen';
import { furnaceTemplate } from './templates/furnaceTemplate';

export const FurnaceScreen = () => <TemplateScreen template={furnaceTemplate} />;
