/** How stations of one kind are shown, found and told apart: airports, bus stations, train stations. */
export interface StationKind<S> {
  pickerName: (station: S) => string
  pickerSubName: (station: S) => string
  isMatch: (station: S, filter: string) => boolean
  isSame: (one: S, other: S) => boolean
}
