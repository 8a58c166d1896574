/*
 * Shows a switch for biometric confirmation once both the phone and the wallet's service have
 * answered, and hands the other states to the caller to draw. A tap runs through `turnOn` or
 * `turnOff`, which ask the phone anew, have the user recognised and only then tell the service.
 * Both give whether the switch may flip. The token is stored on the phone while registering and
 * removed after switching off.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Switch } from '@/common/ui/input/switch'
import type { Biometric } from '@/platform/device/biometrics'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { askUser, showAlert } from '../kit/show-alert'
import { tellFailure } from '../kit/tell-failure'
import { walletSession } from '../session/wallet-session'
import {
  forgetBiometrics,
  isOwner,
  registerBiometrics,
  savedBiometricToken,
  usableBiometric,
} from './biometrics'
import { fetchBiometricStatus, setBiometricStatus } from './biometrics-api'
import { biometricName } from './offer-biometrics'

interface BiometricSwitchProps {
  /** Stands there until it is known, on phones that can't, and where nobody could be asked. */
  otherwise?: (state: 'loading' | 'unavailable' | 'failed', retry: () => void) => ReactNode
}

/** Lets the user confirm payments with their finger or face. Where that can't be, there is nothing to see. */
export function BiometricSwitch({ otherwise = () => null }: BiometricSwitchProps) {
  const [kind, setKind] = useState<Biometric>()
  const [state, setState] = useState<boolean | 'loading' | 'unavailable' | 'failed'>('loading')
  // A ref, as it changes at once: a second tap is dropped even before the next render.
  const isBusy = useRef(false)

  const load = async () => {
    setState('loading')
    const { phone = '' } = walletSession.state
    const [usable, status] = await Promise.all([usableBiometric(), fetchBiometricStatus(phone)])
    // With no usable kind, a status of true still shows the switch as on, while false gives
    // `unavailable`.
    setKind(usable)
    // It can still be on where the phone's settings have forbidden it since.
    setState(!status.ok ? 'failed' : usable || status.value ? status.value : 'unavailable')
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void load(), [])

  // Past this line `state` is a boolean, which `toggle` relies on.
  if (typeof state === 'string') return otherwise(state, () => void load())
  const toggle = async () => {
    if (isBusy.current) return
    isBusy.current = true
    if (await (state ? turnOff() : turnOn())) setState(!state)
    isBusy.current = false
  }
  const name = biometricName(kind)
  return (
    <div className="border-surface border-b py-12">
      <div className="flex items-center justify-between text-14">
        <span className="text-ink/50">Sử dụng {name}</span>
        <Switch isOn={state} onToggle={() => void toggle()} label={`Sử dụng ${name}`} />
      </div>
      <p className="mt-4 text-12 text-ink/50">Xác thực bằng {name} thay vì sử dụng mật khẩu thanh toán</p>
    </div>
  )
}

async function turnOn(): Promise<boolean> {
  const kind = await usableBiometric()
  if (!kind) return leadToSettings()
  const token = await registerBiometrics(kind)
  // There is no token when the user leaves the code sheet. Registering has stored it by now, but
  // the service learns of it only after the recognition.
  if (!token || !(await isRecognized(kind))) return false
  const answer = await setBiometricStatus(true, token, kind)
  if (!answer.ok) await tellFailure(answer.failure)
  return answer.ok
}

async function turnOff(): Promise<boolean> {
  const kind = await usableBiometric()
  if (!kind) return leadToSettings()
  if (!(await isRecognized(kind))) return false
  const answer = await setBiometricStatus(false, (await savedBiometricToken()) ?? '', kind)
  // To the service it was never on.
  const wasNeverOn =
    !answer.ok &&
    answer.failure.kind === 'refused' &&
    answer.failure.message.toLowerCase() === 'chưa xác thực otp.'
  if (wasNeverOn) await showAlert({ message: answer.failure.message })
  else if (!answer.ok) {
    await tellFailure(answer.failure)
    return false
  }
  // Comes last: after a failed request the token is still there to be sent with the next try.
  await forgetBiometrics()
  return true
}

async function isRecognized(kind: Biometric): Promise<boolean> {
  const answer = await isOwner(kind)
  if (answer === 'unavailable') await leadToSettings()
  return answer === 'recognized'
}

/**
 * Gives false even when the user goes to the settings, so callers can return it as "nothing has
 * changed"; the switch has to be tapped again.
 */
async function leadToSettings(): Promise<false> {
  const message = `Vui lòng bật ${biometricName(undefined)} trong Cài đặt > Zorvo`
  if (await askUser({ message, yes: 'Cài đặt', no: 'Bỏ qua' })) await openDeviceSettings('app')
  return false
}
