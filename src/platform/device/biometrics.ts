import { channel } from '../host/host'
import { readList } from '../json/readers'

export type Biometric = 'face' | 'fingerprint' | 'iris'

/** What the system writes on its own sheet. */
export interface BiometricTexts {
  title: string
  hint: string
  notRecognized: string
  success: string
  cancel: string
  settingsButton: string
  settingsText: string
}

declare module '../host/contract' {
  interface HostCalls {
    '/biometrics enrolled'(): Biometric[]
    '/biometrics authenticate'(argument: [BiometricTexts]): boolean
  }
}

const native = channel('/biometrics')

/** What the owner of the phone has set up to be recognised by; nothing where the phone can't or mustn't. */
export async function enrolledBiometrics(): Promise<readonly Biometric[]> {
  const answer = await native.call('enrolled')
  const enrolled = readList(answer.ok ? answer.value : undefined)
  return known.filter((biometric) => enrolled.includes(biometric))
}

/** Lets the phone recognise its owner. */
export async function authenticate(texts: BiometricTexts): Promise<'recognized' | 'refused' | 'unavailable'> {
  const answer = await native.call('authenticate', [texts])
  if (answer.ok) return answer.value === true ? 'recognized' : 'refused'
  return answer.failure.kind === 'notImplemented' ? 'unavailable' : 'refused'
}

const known: readonly Biometric[] = ['face', 'fingerprint', 'iris']
