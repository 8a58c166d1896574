import { wantsLessMotion } from '../device/less-motion'
import type { Route, Transition } from './route'

/** Brings a route in; the page below gives way a little where pages slide. */
export function moveIn(layer: HTMLElement, route: Route): Promise<unknown> {
  return play(layer, route, 0, 1)
}

/** Takes a route away, from where a finger may have moved it. */
export function moveOut(layer: HTMLElement, route: Route): Promise<unknown> {
  const from = 1 - Number(layer.dataset.swiped ?? 0)
  return play(layer, route, from, 0).then(() => clearPlace(layer))
}

/** Shows a sliding page at a place of its way: 0 is out, 1 is in. */
export function placeAt(layer: HTMLElement, place: number): void {
  layer.dataset.swiped = String(1 - place)
  layer.style.transform = `translateX(${(1 - place) * 100}%)`
  const below = pageBelow(layer)
  if (!below) return
  below.style.transform = `translateX(${place * -shift}%)`
  // Covered pages are hidden.
  below.style.visibility = 'visible'
}

/** Lets a page that a finger has moved slide back to its place. */
export function settleBack(layer: HTMLElement, route: Route): void {
  const from = 1 - Number(layer.dataset.swiped ?? 0)
  void play(layer, route, from, 1).then(() => clearPlace(layer))
}

export function durationOf(route: Route): number {
  if (wantsLessMotion()) return 0
  return route.options.duration ?? durations[transitionOf(route)]
}

// How far, in percent, a page moves aside for the one that slides over it.
const shift = 30

const durations: Record<Transition, number> = {
  slide: 350,
  material: 250,
  fade: 150,
  'through-black': 700,
  up: 250,
  none: 0,
}

const frames: Record<Exclude<Transition, 'none'>, (place: number) => Keyframe> = {
  slide: (place) => ({ transform: `translateX(${(1 - place) * 100}%)` }),
  material: (place) => ({ transform: `translateY(${(1 - place) * 8}%)`, opacity: place }),
  fade: (place) => ({ opacity: place }),
  'through-black': (place) => ({ opacity: place, backgroundColor: 'black' }),
  up: (place) => ({ transform: `translateY(${(1 - place) * 100}%)` }),
}

const transitionOf = ({ kind, options }: Route): Transition =>
  options.transition ?? (kind === 'page' ? 'slide' : kind === 'sheet' ? 'up' : 'fade')

async function play(layer: HTMLElement, route: Route, from: number, to: number): Promise<unknown> {
  const transition = transitionOf(route)
  const duration = durationOf(route) * Math.abs(to - from)
  if (transition === 'none' || duration === 0) return
  const timing = {
    duration,
    easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
    fill: to === 0 ? 'forwards' : 'none',
  } as const
  const run = (element: Element | null, frame: (place: number) => Keyframe) =>
    element?.animate([frame(from), frame(to)], timing).finished

  if (route.kind !== 'page') {
    const barrier = run(layer.querySelector(':scope > [data-barrier]'), frames.fade)
    return Promise.allSettled([
      barrier,
      run(layer.querySelector(':scope > [role=dialog]'), frames[transition]),
    ])
  }
  if (transition === 'through-black') {
    // The page itself comes late, once the one below has all but gone.
    const late = { ...timing, easing: 'cubic-bezier(0.785, 0.135, 0.15, 0.86)' }
    for (const content of layer.children) content.animate([frames.fade(from), frames.fade(to)], late)
    const black = [frames[transition](from), frames[transition](to)]
    return layer.animate(black, { ...timing, easing: 'linear' }).finished
  }
  const below = transition === 'slide' ? pageBelow(layer) : undefined
  const aside = below?.animate(
    [from, to].map((place) => ({ transform: `translateX(${place * -shift}%)` })),
    {
      ...timing,
      fill: 'none',
    },
  ).finished
  return Promise.allSettled([run(layer, frames[transition]), aside])
}

function clearPlace(layer: HTMLElement): void {
  delete layer.dataset.swiped
  layer.style.transform = ''
  const below = pageBelow(layer)
  if (below) Object.assign(below.style, { transform: '', visibility: '' })
}

const pageBelow = (layer: HTMLElement) =>
  layer.previousElementSibling instanceof HTMLElement ? layer.previousElementSibling : undefined
