interface Window {
  /** Opens a page above the scene and closes it. */
  openAndClose: () => Promise<void>
  /** Milliseconds since the navigation, or in all; 0 for what hasn't been seen. */
  seen: { first: number; largest: number; blocked: number; shown: number }
}
