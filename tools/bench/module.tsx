import '@/main'
import type { ComponentType } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { UpperPage } from './upper-page'
import './bench.css'

/* The module itself. In place of a host's route it shows the scene that the address names. */

const scenes = import.meta.glob<{ default: ComponentType }>('./scenes/*.tsx')

// Waiting for it in the module itself would have the files cut in another way than the product's.
void show()

async function show() {
  const scene = await scenes[`./scenes/${location.hash.slice(1)}.tsx`]?.()
  if (!scene) throw new Error(`There is no scene ${location.hash}`)
  rootNavigator.restart(<scene.default />)
}

window.openAndClose = async () => {
  const route = new Route(<UpperPage />, { duration: 50 })
  const gone = new Promise<void>((resolve) => {
    route.gone.listen(resolve)
  })
  void rootNavigator.pushRoute(route)
  await new Promise((resolve) => setTimeout(resolve, 100))
  rootNavigator.close(route)
  await gone
}
