import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { connectHost } from '@/platform/host/host'
import { type HostAnswers, serveHost } from './host-port'
import { buyer } from './host-state'

/** Gives a page of specimens a phone that answers every call, and signs the sample buyer in. */
export function connectPhone(): void {
  if (!isConnected) {
    const { port1, port2 } = new MessageChannel()
    serveHost(port1, hostAnswers())
    connectHost(port2)
    isConnected = true
  }
  session.user.update(UserInfo.read(buyer))
}

let isConnected = false

function hostAnswers(): HostAnswers {
  const modules = import.meta.glob<HostAnswers>('./host/*.ts', { eager: true, import: 'default' })
  const all: HostAnswers = {}
  for (const answers of Object.values(modules)) {
    for (const [channel, methods] of Object.entries(answers)) all[channel] = { ...all[channel], ...methods }
  }
  return all
}
