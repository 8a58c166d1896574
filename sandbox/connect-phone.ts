import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { connectHost } from '@/platform/host/host'
import { hostAnswers } from './host-answers'
import { serveHost } from './host-port'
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
