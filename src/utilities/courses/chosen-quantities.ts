import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { type Course, mostOf } from './course'

/** How many the buyer wants of each course, until it is bought: every page shows the same. */
const quantities = ofBuyer(new Cubit<ReadonlyMap<string, number>>(new Map()))

/** Never more than there are. */
export function quantityOf(course: Course, chosen = quantities.state): number {
  return Math.max(1, Math.min(chosen.get(course.slug) ?? 1, mostOf(course)))
}

export const useQuantity = (course: Course): number =>
  useBloc(quantities, { select: (chosen) => quantityOf(course, chosen) })

export const chooseQuantity = ({ slug }: Course, quantity: number): void =>
  quantities.update((chosen) => new Map(chosen).set(slug, quantity))

export function forgetQuantity(slug: string): void {
  quantities.update((chosen) => new Map([...chosen].filter(([other]) => other !== slug)))
}
