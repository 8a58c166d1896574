interface Window {
  /** Opens a page above the scene and closes it. */
  openAndClose: () => Promise<void>
  /** Milliseconds since the navigation, or in all. */
  seen: { drawn: number; longTasks: number; lastWork: number }
}
