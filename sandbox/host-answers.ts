import type { HostAnswers } from './host-port'

/** What the phone answers: the methods of all files in `host/`, by channel. */
export function hostAnswers(): HostAnswers {
  const modules = import.meta.glob<HostAnswers>('./host/**/*.ts', { eager: true, import: 'default' })
  const all: HostAnswers = {}
  for (const answers of Object.values(modules)) {
    for (const [channel, methods] of Object.entries(answers)) all[channel] = { ...all[channel], ...methods }
  }
  return all
}
