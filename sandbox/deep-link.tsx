/*
 * Shows the deep link of the present route in a text field, and a list of known links of all
 * wings. The link is read out of the payload on display and written back either as a link or into
 * an edited payload. Typing just notes it; Enter or a choice from the list opens the module.
 */
import { useBloc } from '@/platform/state/use-bloc'
import { choices, choose, chosenPayload } from './choices'
import { hostState } from './host-state'
import { knownLinks } from './known-links'
import { field, Labelled } from './labelled'
import { openModule } from './module-frame'
import { hostRoutes, labelOf, linkIn, withLink } from './routes'

/** The deep link of the present route, to write or to choose among those that the wings tell. */
export function DeepLink() {
  const chosen = useBloc(choices)
  const { route, payload } = chosen
  const shown = chosenPayload(chosen, useBloc(hostState))
  // Undefined hides the text field.
  const link = linkIn(route, shown)
  // Route and address both have to match; otherwise the list shows its placeholder.
  const isKnown = knownLinks.some(
    (known) => known.route === route.name && Object.values(known.links).some((address) => address === link),
  )

  // An edited payload stays as it is but for the link; else the payload follows the user and the environment.
  const write = (next: string) =>
    choose(payload === undefined ? { link: next } : { payload: withLink(route, payload, next) })
  // Clears an edited payload, which would otherwise win over the new link in chosenPayload.
  const open = (name: string, next: string) => {
    const other = hostRoutes.find((known) => known.name === name)
    if (other) choose({ route: other, payload: undefined, link: next })
    openModule()
  }

  return (
    <>
      {link !== undefined && (
        <Labelled label="Deep link">
          <input
            className={field}
            spellCheck={false}
            value={link}
            onChange={({ target }) => write(target.value)}
            onKeyDown={({ key }) => key === 'Enter' && openModule()}
          />
        </Labelled>
      )}
      <select
        aria-label="Known deep links"
        className={field}
        value={isKnown ? `${route.name} ${link}` : ''}
        onChange={({ target }) => {
          // Undoes the option values "name address" from below, so neither part may contain a
          // space: what follows a second one is cut off.
          const [name = '', next = ''] = target.value.split(' ')
          open(name, next)
        }}
      >
        <option value="" hidden>
          Known deep links…
        </option>
        {knownLinks.map(({ route: name, links }) => (
          <optgroup key={name} label={wingOf(name)}>
            {Object.entries(links).map(([label, address]) => (
              <option key={label} value={`${name} ${address}`}>
                {label}
              </option>
            ))}
          </optgroup>
        ))}
      </select>
    </>
  )
}

/**
 * Falls back to the bare name if no route has it.
 */
function wingOf(name: string): string {
  const route = hostRoutes.find((known) => known.name === name)
  return route ? labelOf(route) : name
}
