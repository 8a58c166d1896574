/*
 * Builds the page of specimens: a list of families, their views in the middle, and a phone-sized
 * screen on the right. It runs from top to bottom as a module: sample answers are set up first,
 * then the navigator gets an empty page, then the wanted families are imported and everything is
 * drawn once. Views that open pages or popups reach the screen on the right through the shared
 * `rootNavigator` and `Overlays`.
 */
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { answerRequests } from './answer-requests'
import { FamilyList } from './family-list'
import { SourceButton } from './source-button'
import './screen.css'

/*
 * Every view in every state, by family. `?family=kit-buttons` shows one family; popups open over the phone-sized
 * screen on the right.
 */

const families = import.meta.glob<{ default: Record<string, ReactNode> }>('./specimens/**/*.tsx')
/**
 * `./specimens/care/complaints.tsx` becomes `care/complaints`, which is also what `?family=` must
 * say, folder included.
 */
const names = Object.keys(families).map((path) => path.replace('./specimens/', '').replace('.tsx', ''))
const asked = new URLSearchParams(location.search).get('family')

// Awaited before any specimen is imported, so that requests made by their code or views find the
// answers ready.
await answerRequests()
rootNavigator.restart(<div className="size-full bg-surface" />)

/**
 * Imports just the families to be shown, and keeps the order of `names` whichever loads first. An
 * unknown family leaves the middle empty.
 */
const shown = await Promise.all(
  names
    .filter((name) => !asked || name === asked)
    .map(async (name) => ({ name, views: (await families[`./specimens/${name}.tsx`]?.())?.default ?? {} })),
)

// Each view has an error boundary of its own, so one that throws is replaced by a message while
// its neighbours stay.
createRoot(document.getElementById('specimens') as HTMLElement).render(
  <div className="flex h-dvh bg-line">
    <FamilyList names={names} />
    <main className="flex flex-1 flex-col gap-32 overflow-y-auto p-24 select-text">
      {shown.map(({ name, views }) => (
        <section key={name}>
          <h2 className="mb-12 text-20 font-medium">{name}</h2>
          <div className="flex flex-wrap items-start gap-24">
            {Object.entries(views).map(([state, view]) => (
              <figure key={state} className="w-375">
                <figcaption className="mb-6 flex justify-between gap-8 text-12 text-muted">
                  {state}
                  {import.meta.env.DEV && <SourceButton family={name} state={state} />}
                </figcaption>
                <div className="relative overflow-hidden bg-white p-16">
                  <ErrorBoundary fallback={<p className="text-error">This view failed to draw</p>}>
                    {view}
                  </ErrorBoundary>
                </div>
              </figure>
            ))}
          </div>
        </section>
      ))}
    </main>
    <div className="relative isolate m-24 h-812 w-375 shrink-0 overflow-hidden bg-white">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>
  </div>,
)
