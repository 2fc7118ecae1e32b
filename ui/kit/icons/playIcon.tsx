import play from '#assets/play.png';
import { joinClassNames } from '#runtime/renderer/classNames';
import './playIcon.css';

/** The arrow on buttons that join a game. */
export const PlayIcon = ({ className }: { className?: string | undefined }) => (
  <fast-img className={joinClassNames('play-icon', className)} src={play} />
);
