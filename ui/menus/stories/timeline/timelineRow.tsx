import type { ReactNode } from 'react';
import './timelineRow.css';

interface TimelineRowProps {
  /** Stands in the column of the members. */
  member: ReactNode;
  children: ReactNode;
}

/** Lanes and what stands above them, in the same two columns. */
export const TimelineRow = ({ member, children }: TimelineRowProps) => (
  <fast-div className="timeline-row">
    <fast-div className="timeline-member-cell">{member}</fast-div>
    <fast-div className="timeline-lane-cell">{children}</fast-div>
  </fast-div>
);
