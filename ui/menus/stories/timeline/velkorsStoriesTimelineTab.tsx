export const VelkorsStoriesTimelineTab = () => null;
