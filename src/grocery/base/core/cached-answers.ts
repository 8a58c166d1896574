import { buyerFiles } from '@/common/session/buyer'
import { tryParseJson, writeJson } from '@/platform/json/json'

/** Where a home block stands, and where its configuration came from. */
export interface CachedParams {
  /** The block's place among the first five; -1 for all others. */
  index: number
  /** The configuration came from the server, so the block's answer is kept. */
  isCache: boolean
  /** The configuration came from the cache, so the block's answer does too. */
  isCachedConfig: boolean
}

/** Keeps a block's answer for the next opening. The tag names the block and its request. */
export async function handleSaveToCache(
  { index, isCache }: CachedParams,
  answer: unknown,
  tag: string,
): Promise<void> {
  if (!isCache || index < 0) return
  await buyerFiles.write(keyHomeWidget(index), new Blob([writeJson([tag, answer])]))
}

/** The answer that was kept at this place, unless another block stood there. */
export async function getDataFromCache(index: number, tag: string): Promise<unknown> {
  const stored = await buyerFiles.read(keyHomeWidget(index)).catch(() => undefined)
  const content = stored && tryParseJson(await stored.text())
  return Array.isArray(content) && content[0] === tag ? content[1] : undefined
}

const keyHomeWidget = (index: number) => `og_home_widget${index}`
