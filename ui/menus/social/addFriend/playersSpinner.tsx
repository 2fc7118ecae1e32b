import { LoadingSpinner } from '#primitives/image';
import './playersSpinner.css';

/** Stands where the players will, in the middle. */
export const PlayersSpinner = () => (
  <fast-div className="players-spinner">
    <LoadingSpinner />
  </fast-div>
);
