import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { GameplayInputLegend } from '../gameplayInputLegend';
import { ContainerItem } from './slots/containerItem';
import { ContainerScreen } from './slots/containerScreen';
import { ContainerTemplate } from './templates/containerTemplate';
import type { TemplateNode } from './templates/templateNodes';

/** The whole screen of a container. */
export const TemplateScreen = ({ template }: { template: TemplateNode }) => (
  <>
    <ContainerScreen>
      <ContainerItem.Cursor />
      <ContainerTemplate node={template} />
    </ContainerScreen>
    <PaintMarker type="contentful" renderingCompleted />
    <PaintMarker type="meaningful" renderingCompleted />
    <GameplayInputLegend enableKeyboardInputLegend enableMouseInputLegend />
  </>
);
