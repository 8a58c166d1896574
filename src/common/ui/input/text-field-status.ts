/**
 * A union of six literals; 'defaulT' has to be written with its capital T.
 */
export type TextFieldStatus = 'defaulT' | 'error' | 'success' | 'warning' | 'disable' | 'flat'
