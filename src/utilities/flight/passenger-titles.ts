import { fullName, type PassengerInfo, type PassengerType } from '../base/passengers/passenger-info'

/** How passengers of each type are addressed: the first is for men and boys. */
export const genderTitles: Record<PassengerType, readonly [male: string, female: string]> = {
  Adult: ['Ông', 'Bà'],
  Child: ['Bé trai', 'Bé gái'],
  Baby: ['Em bé trai', 'Em bé gái'],
}

/** Passengers of a bought ticket have a title, but no gender. */
export const titleOf = ({ label, gender, title = '' }: PassengerInfo) =>
  gender ? genderTitles[label][gender === 'Male' ? 0 : 1] : title

/** "Bà TRAN MAI" */
export const titledName = (passenger: PassengerInfo) =>
  [titleOf(passenger), fullName(passenger)].filter(Boolean).join(' ')
