import type { BankToAdd } from './linking-api'

/** Those whose name or keywords hold a text, in whatever letters; all of them for an empty one. */
export function searchBanks(banks: readonly BankToAdd[], text: string): readonly BankToAdd[] {
  const wanted = text.toLowerCase()
  return banks.filter(({ name = '', fullName = '', keywords = '' }) =>
    [name, fullName, keywords].some((words) => words.toLowerCase().includes(wanted)),
  )
}
