/** Whether all fields of a form are valid; else the first that isn't comes into view. */
export function checkForm(form: HTMLFormElement | null): boolean {
  if (form?.checkValidity()) return true
  form?.querySelector<HTMLElement>(':invalid')?.focus()
  return false
}
