/*
 * Draws the side panel of the sandbox, where a tester picks the route, payload, user, environment,
 * screen width and network. It keeps no state of its own: values are read from the cubits
 * `choices` and `hostState`, and changes are written back to them. A new route or environment also
 * opens the module again, after the state has been updated. An edited payload, the width, the
 * network and the failing addresses are just noted; for the payload, the Open button does the
 * rest.
 */
import { useBloc } from '@/platform/state/use-bloc'
import { choices, choose, chosenPayload, environments, networks, sizes, userNames } from './choices'
import { DeepLink } from './deep-link'
import { hostState, nameOf, users } from './host-state'
import { field, Labelled } from './labelled'
import { changeUser, openModule } from './module-frame'
import { brokenRoutes, type HostRoute, hostRoutes, labelOf } from './routes'

/** Everything that decides what the module is opened with. */
export function Controls() {
  // Kept whole as well as in parts, because chosenPayload needs all of it to work out the text to
  // show.
  const chosen = useBloc(choices)
  const { route, payload, link, width, network, failing, failsOnce } = chosen
  const host = useBloc(hostState)
  // Drops the edited payload and link, as they belong to the route before: chosenPayload prefers
  // an edited payload, so the old one would otherwise be shown for the new route. With the present
  // route this serves as "Undo edits". The choice comes first, so that it is in place when the
  // module opens.
  const open = (next: HostRoute) => {
    choose({ route: next, payload: undefined, link: undefined })
    openModule()
  }

  // The text area shows the route's own payload until something is typed. From then on the typed
  // text is kept and no longer follows the user or the environment. "Undo edits" appears once a
  // payload or a link is set, even an emptied one, since it is compared with undefined.
  return (
    <aside className="flex w-320 shrink-0 flex-col gap-20 overflow-auto border-r border-line bg-white p-16 max-md:hidden">
      <h1 className="text-18 font-bold text-ink">Sandbox</h1>

      <section className="flex flex-col gap-8">
        <Labelled label="Route">
          <select
            className={field}
            value={route.name}
            onChange={({ target }) => {
              // The select gives back a name, so the route is looked up in both groups that it
              // offers. A name that is not found changes nothing.
              const next = [...hostRoutes, ...brokenRoutes].find(({ name }) => name === target.value)
              if (next) open(next)
            }}
          >
            <RouteGroup label="Wings" routes={hostRoutes} />
            <RouteGroup label="Broken" routes={brokenRoutes} />
          </select>
        </Labelled>
        <DeepLink />
        {route.expected && <p className="text-12 text-muted">{route.expected}</p>}
        <Labelled label={`Payload after “${route.start}”`}>
          <textarea
            className="h-240 w-full resize-y rounded-4 border border-line-strong p-8 font-mono text-11 leading-16 whitespace-pre text-body"
            spellCheck={false}
            value={chosenPayload(chosen, host)}
            onChange={({ target }) => choose({ payload: target.value })}
          />
        </Labelled>
        <div className="flex gap-8">
          <button
            type="button"
            className="h-36 grow rounded-4 bg-brand font-medium text-white hover:bg-primary-dark"
            onClick={openModule}
          >
            Open
          </button>
          {(payload ?? link) !== undefined && (
            <button
              type="button"
              className="h-36 rounded-4 border border-line-strong px-12 font-medium"
              onClick={() => open(route)}
            >
              Undo edits
            </button>
          )}
        </div>
      </section>

      <Choice
        label="User"
        value={nameOf(host.user) ?? 'none'}
        options={userNames}
        onChange={(name) => changeUser(users[name])}
      />
      <Choice
        label="Environment"
        value={host.environment}
        options={environments}
        onChange={(environment) => {
          // Replaces the environment and keeps the user and the rest of the host's state.
          hostState.update((state) => ({ ...state, environment }))
          openModule()
        }}
      />
      <Choice
        label="Screen width"
        value={width}
        options={Object.keys(sizes).map(Number) as (keyof typeof sizes)[]}
        onChange={(next) => choose({ width: next })}
      />
      <Choice
        label="Network"
        value={network}
        options={networks}
        onChange={(next) => choose({ network: next })}
      />
      <div className="flex flex-col gap-8">
        <Labelled label="Services that fail, by part of their address">
          <input
            className={field}
            placeholder="api.zorvo.example/*/cart"
            value={failing}
            onChange={({ target }) => choose({ failing: target.value })}
          />
        </Labelled>
        <label className="flex items-center gap-8">
          <input
            type="checkbox"
            checked={failsOnce}
            onChange={({ target }) => choose({ failsOnce: target.checked })}
          />
          Only the next request
        </label>
      </div>
    </aside>
  )
}

/**
 * The value of an option is the route's name, by which the select's handler finds the route again;
 * labelOf is just for reading. Names therefore have to differ across both groups.
 */
function RouteGroup({ label, routes }: { label: string; routes: readonly HostRoute[] }) {
  return (
    <optgroup label={label}>
      {routes.map((route) => (
        <option key={route.name} value={route.name}>
          {labelOf(route)}
        </option>
      ))}
    </optgroup>
  )
}

interface ChoiceProps<T> {
  /**
   * Also the name of the radio group, so two choices on the page need different labels, or the
   * browser would join them into one group.
   */
  label: string
  /**
   * If it equals none of the options, no button is checked.
   */
  value: T
  options: readonly T[]
  /**
   * Gets the option itself and not the text of the input, so a width stays a number.
   */
  onChange: (value: T) => void
}

/**
 * A row of radio buttons that looks like one switch. Options are compared with ===, which is why
 * the widths are turned into numbers before they come here: the key '375' would not match the
 * value 375. Strings and numbers can serve as React keys and as visible text alike. The inputs are
 * hidden from sight but can still be focused, and the label around them shows the checked and
 * focused state.
 */
function Choice<T extends string | number>({ label, value, options, onChange }: ChoiceProps<T>) {
  return (
    <fieldset>
      <legend className="mb-4 text-12 text-muted">{label}</legend>
      <div className="flex gap-2 rounded-6 bg-surface p-2">
        {options.map((option) => (
          <label
            key={option}
            className="grow cursor-pointer rounded-4 px-6 py-6 text-center text-12 whitespace-nowrap has-checked:bg-white has-checked:font-medium has-checked:text-ink has-checked:shadow-[0_1px_2px_#0f1e2933] has-focus-visible:outline-2"
          >
            <input
              type="radio"
              name={label}
              className="sr-only"
              checked={option === value}
              onChange={() => onChange(option)}
            />
            {option}
          </label>
        ))}
      </div>
    </fieldset>
  )
}
