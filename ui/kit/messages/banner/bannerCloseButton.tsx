/*
 * Draws the button that closes a banner, with the wording of the title bar's own close button.
 */
import cross from '#assets/cross.png';
import whiteCross from '#assets/crossWhite-0f6ce1fda32c98dfb02d.png';
import { Image } from '#primitives/image';
import { TitleBar, TitleBarButton, type TitleBarButtonProps } from '#primitives/titleBar';
import './banner.css';

interface BannerCloseButtonProps extends Pick<TitleBarButtonProps, 'role' | 'onClick'> {
  'data-testid'?: TitleBarButtonProps['testId'];
}

/**
 * The image is chosen by the literal role, not by the inherited one: 'inherit' inside a
 * 'noticeTint' banner would get the white cross. The banner therefore passes its role on.
 */
export function BannerCloseButton({
  role = 'inherit',
  onClick,
  'data-testid': testId,
}: BannerCloseButtonProps) {
  const { t } = TitleBar.Buttons.Close.useLocalization();
  return (
    <TitleBarButton
      className="banner-slot banner-close-button"
      role={role}
      onClick={onClick}
      inputLegend={t('.inputLegend')}
      narrationText={t('.narration')}
      testId={testId}
    >
      <Image src={role === 'noticeTint' ? cross : whiteCross} width="2rem" imageRendering="pixelated" />
    </TitleBarButton>
  );
}
