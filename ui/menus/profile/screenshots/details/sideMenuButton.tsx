/*
 * Draws one button of the details menu, translating its label and adding its place to the
 * narration. The total is a facet, so the narrated count changes when the pager comes or goes.
 */
import { Button, type ButtonProps } from '#controls/button/button';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

interface SideMenuButtonProps extends Pick<ButtonProps, 'variant' | 'onClick'> {
  labelKey: string;
  /** Among all buttons of the menu, from 1. */
  position: number;
  numButtons: Facet<number>;
}

/**
 * Place 2 of a total of 5 is handed to the translation as "2" and "5".
 */
export function SideMenuButton({ labelKey, position, numButtons, ...button }: SideMenuButtonProps) {
  const { t } = useTranslation('ScreenshotDetailsSideMenu');
  const { t: narrate } = useTranslation('ScreenshotDetailsSideMenu.narration');
  // The same text serves as the visible label and as the input legend.
  const label = t(labelKey);
  return (
    <Button
      {...button}
      linebreak
      inputLegend={label}
      narrationSuffix={useFacetMap(
        (count) => narrate('.enumeration', [`${position}`, `${count}`]),
        [narrate, position],
        [numButtons],
      )}
    >
      {label}
    </Button>
  );
}
