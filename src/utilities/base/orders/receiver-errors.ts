/** What is wrong with the receiver of a purchase, as told below the fields. */
export interface ReceiverInfoErrorModel {
  emailError?: string | undefined
  phoneError?: string | undefined
}
