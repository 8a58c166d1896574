/** Whether a text is an address as the firm's services take it: the domain has a dot, or is a number in brackets. */
export const isEmail = (text: string): boolean => address.test(text.normalize())

const address =
  /^(?:[^<>()[\]\\.,;:@"\s]+(?:\.[^<>()[\]\\.,;:@"\s]+)*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/
