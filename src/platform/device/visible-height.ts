/** What the keyboard leaves of the screen's height, however much of the page fingers have enlarged out of it. */
export const visibleHeight = ({ height, scale }: VisualViewport): number => height * scale
