import { useEffect } from 'react';

/** A build for comparing screenshots, whose tools read neither style variables nor inline masks. */
export const isVisualRegressionTest = () => import.meta.env.VISUAL_REGRESSION_TEST === 'true';

const styleId = '__VISUAL_REGRESSION_TEST_ICON_STYLE_CACHE__';

function findStyle(): HTMLElement {
  const found = document.getElementById(styleId);
  if (found) return found;
  const style = document.createElement('style');
  style.id = styleId;
  style.type = 'text/css';
  return document.body.appendChild(style);
}

interface CachedMask {
  maskClass: string;
  maskSize: string;
}

/** Keeps the mask as rules of the document, one for each size in which an icon shows it. */
export function useStyleTagInjection(maskImage: string, masks: readonly CachedMask[]): void {
  useEffect(() => {
    const style = findStyle();
    for (const { maskClass, maskSize } of masks) {
      if (style.textContent?.includes(maskClass)) continue;
      const rule = `.${maskClass} {-webkit-mask-image:${maskImage};-webkit-mask-size:${maskSize}}`;
      style.appendChild(document.createTextNode(rule));
    }
  });
}
