/** A kind of transactions in a station's wallet, as the station's own services name it. */
export interface HistoryType {
  stationType?: number
  /** On its tab. */
  stationTitle?: string
  /** On each of its transactions. */
  stationTitleSub?: string
  /** The address of its picture. */
  icon?: string
}
