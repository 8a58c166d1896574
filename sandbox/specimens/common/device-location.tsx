/*
 * Walks through a location request against a fake phone and lists what comes back. Each press
 * installs a host with the specimen's answers, then asks for permission, position and address in
 * that order, and a refusal or failure ends the walk early.
 */
import { useState } from 'react'
import { placemarksAt } from '@/platform/device/geocoding'
import { geolocator, isGranted } from '@/platform/device/geolocator'
import { fakeHost } from '@/platform/host/fake-host'

const position = { latitude: 21.0316, longitude: 105.8229 }
const place = { name: '214 Kim Mã', subAdministrativeArea: 'Ba Đình', administrativeArea: 'Hà Nội' }

/** Asks a phone that answers in the given way for its position, and tells each step. */
function LocationRequest({ permission, isSilent = false }: { permission: number; isSilent?: boolean }) {
  const [steps, setSteps] = useState<readonly string[]>([])
  // One run of ask calls this several times from the same render, so it must append to the latest
  // list. Spreading steps instead would lose the lines told earlier in that run.
  const tell = (step: string) => setSteps((known) => [...known, step])

  const ask = async () => {
    // Drops the lines of the previous run, whose text also serves as the React keys below.
    setSteps([])
    fakeHost({
      '/geolocator': {
        requestPermission: permission,
        getCurrentPosition: isSilent ? () => new Promise(() => {}) : position,
      },
      '/geocoding': { placemarksAt: [place] },
    })
    const answer = await geolocator.requestPermission()
    if (!answer.ok) return tell(answer.failure.message)
    tell(answer.value)
    if (!isGranted(answer.value)) return
    // For the silent phone the fake promise never settles, so only timeLimit can end this wait.
    const found = await geolocator.getCurrentPosition({ timeLimit: 3000 })
    if (!found.ok) return tell(`${found.failure.kind}: ${found.failure.message}`)
    const { latitude, longitude } = found.value
    // An empty answer leaves address undefined; the optional reads then give join undefined parts,
    // which it writes as empty text.
    const [address] = await placemarksAt(latitude, longitude)
    tell(`${latitude}, ${longitude}`)
    tell([address?.name, address?.subAdministrativeArea, address?.administrativeArea].join(', '))
  }

  return (
    <div className="flex flex-col gap-8 text-14">
      <button type="button" className="h-36 rounded-4 bg-brand px-16 text-white" onClick={ask}>
        Tìm vị trí của tôi
      </button>
      <ol className="min-h-60">
        {steps.map((step) => (
          <li key={step}>{step}</li>
        ))}
      </ol>
    </div>
  )
}

export default {
  'Location, granted': <LocationRequest permission={2} />,
  'Location, denied': <LocationRequest permission={0} />,
  'Location, denied for ever': <LocationRequest permission={1} />,
  'Location, granted but not found in time': <LocationRequest permission={3} isSilent />,
}
