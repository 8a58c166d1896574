/** Has pictures on their way before a view draws them. */
export function fetchImages(addresses: readonly string[]): void {
  for (const address of addresses) if (address !== '') new Image().src = address
}
