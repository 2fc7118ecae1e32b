import { InputLegend, type InputLegendProps } from '#controls/inputLegend/inputLegend';

/** The legend bar as it looks over the world. */
export const GameplayInputLegend = (props: InputLegendProps) => (
  <InputLegend presentation="inGame" {...props} />
);
