/** A section of what the buyer confirms before paying. */
export interface BillingInfo {
  type: 'HasTitle' | 'NoneTitle'
  title: string
  /** The rows, with the label of each. */
  details: ReadonlyMap<string, string>
}
