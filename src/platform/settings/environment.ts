import { Cubit } from '../state/cubit'
import { setting } from './setting'

export type Flavor = 'production' | 'staging' | 'pilot' | 'test'

/** The environment that the host chose; it selects every base address. */
export const flavor = new Cubit<Flavor>('production')

/** Any name that isn't exactly one of ours means production. */
export function setFlavor(name: string): void {
  flavor.update(name === 'test' || name === 'pilot' || name === 'staging' ? name : 'production')
}

/**
 * Declares the base address of a service, as a function that gives the present environment's.
 *
 * The build's settings hold it under `name`, or under `name.staging` and so on where environments differ. "{env}"
 * becomes "staging." and so on in it, nothing in production.
 */
export function baseAddress(
  name: string,
  pattern: string,
  shared: Partial<Record<Flavor, Flavor>> = {},
): () => string {
  return () => {
    const at = shared[flavor.state] ?? flavor.state
    const given = setting(`${name}.${at}`, setting(name, pattern))
    const address = given.replace('{env}', at === 'production' ? '' : `${at}.`)
    // Paths are put right behind those that end with a slash, whether the firm has written it or not.
    return address.replace(/\/*$/, pattern.endsWith('/') ? '/' : '')
  }
}
