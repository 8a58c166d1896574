import { type FocusEvent, useState } from 'react'

/** How many units the buyer wants; 0 while the field is empty, which becomes 1 when they leave it. */
export function useQuantity(limit: number) {
  const [chosen, choose] = useState(1)
  const settle = () => choose((quantity) => quantity || 1)
  return {
    quantity: Math.min(chosen, limit),
    choose,
    settle,
    /** For the part of the page that holds the field and its buttons: those still act on what was typed. */
    onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
      if (!currentTarget.contains(relatedTarget)) settle()
    },
  }
}
