import { setFlavor } from '@/platform/settings/environment'
import { Cubit } from '@/platform/state/cubit'
import {
  type CheckoutInfo,
  ConfigInfo,
  type DeviceInfo,
  type GrelbyStationInfo,
  type InstallationAppsInfo,
  type StationInfo,
  type UserInfo,
} from './host-records'

/**
 * The present user, device, environment and place, as the host handed them over or a wing has changed them since.
 * Each is nothing until the host has told it.
 */
export const session = {
  user: new Cubit<UserInfo | undefined>(undefined),
  device: new Cubit<DeviceInfo | undefined>(undefined),
  config: new Cubit<ConfigInfo | undefined>(undefined),
  checkout: new Cubit<CheckoutInfo | undefined>(undefined),
  installedApps: new Cubit<InstallationAppsInfo | undefined>(undefined),
  station: new Cubit<StationInfo | undefined>(undefined),
  grelbyStation: new Cubit<GrelbyStationInfo | undefined>(undefined),
}

/** Sets the configuration, and with it every service's base address. */
export function configure(config: ConfigInfo): void {
  session.config.update(config)
  setFlavor(config.environment)
}

/** The configuration of a payload that names only its environment. */
export const configOf = (environment: string): ConfigInfo =>
  ConfigInfo.make({ environment, timeConfigSentry: 3000, timeConfigSentryPriorityHigh: 3000 })

/** Takes over another grocery station; true when it lies in another region. */
export function updateGrelbyStationInfo(station: GrelbyStationInfo): boolean {
  const before = session.grelbyStation.state?.regionId ?? ''
  session.grelbyStation.update(station)
  return station.regionId !== before
}
