/**
 * The same six literals as TextFieldStatus, so a value of either type fits the other.
 */
export type ZvdsTextFieldStatus = 'defaulT' | 'error' | 'success' | 'warning' | 'disable' | 'flat'
