import pingGreen from '#assets/pingGreen.png';
import pingRed from '#assets/pingRed.png';
import pingYellow from '#assets/pingYellow.png';
import { Image } from '#primitives/image';

const pingIcon = (src: string) => () => <Image src={src} width="1.6rem" imageRendering="pixelated" />;

/** How fast the way to a server is. */
export const PingIcons = { Low: pingIcon(pingGreen), Medium: pingIcon(pingYellow), High: pingIcon(pingRed) };
