/** The state of a form by which the buyer asks for help or for a delivery. */
export interface RequestCreateState {
  /** `LoadData` until the phone prefixes are there; `CreateRequest` while the request is on its way. */
  id: 'LoadData' | 'Input' | 'CreateRequest' | 'Done' | 'Error'
  /** How phone numbers may begin, with the operator of each. */
  phonePrefix?: ReadonlyMap<string, string> | undefined
  noticeText?: string | undefined
  /** The contact with whom the form opens. */
  name: string
  phone: string
  email: string
}
