import type { ChannelName, HostAnswers } from '@/platform/host/contract'
import { channelName } from '@/platform/host/host'
import type { Answers } from './host-port'

/** What the phone answers: the methods of all files in `host/`, by the name that the firm's app gives a channel. */
export function hostAnswers(): Answers {
  const modules = import.meta.glob<HostAnswers>('./host/**/*.ts', { eager: true, import: 'default' })
  const all: Answers = {}
  for (const answers of Object.values(modules)) {
    for (const [channel, methods] of Object.entries(answers)) {
      const name = channelName(channel as ChannelName)
      all[name] = { ...all[name], ...methods }
    }
  }
  return all
}
