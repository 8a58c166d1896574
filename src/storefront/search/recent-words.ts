import { buyerPreferences } from '@/common/session/buyer'

/** What the buyer has looked for last, the newest first. */
export const recentWords = (): readonly string[] => buyerPreferences.texts(key)

export function keepWords(words: string): void {
  const others = recentWords().filter((other) => other !== words)
  buyerPreferences.set(key, [words, ...others].slice(0, most))
}

const key = 'KEY_SEARCH_PRODUCT'
const most = 7
