/*
 * Asks for the fare rules of an order when it appears, and shows a button that opens them.
 */
import { useEffect } from 'react'
import { ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchFareRules } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import { hasFareRules, showFareRules } from '../views/show-fare-rules'

/** Leads to the conditions of the fares, once they are known. */
export function FareRulesLink({ order }: { order: FlightOrder }) {
  const rules = useOwnBloc(() => new Fetched(() => fetchFareRules(order)))
  const { answer } = useBloc(rules)
  // `void` keeps the promise from React, which would take a returned value for a cleanup.
  useEffect(() => void rules.load(), [rules])
  // Loading, failure and an answer without rules all show nothing.
  if (!answer?.ok || !hasFareRules(answer.value)) return null
  return (
    <ActionArrowButton
      text="Điều kiện vé"
      style="text-14 text-info"
      onTap={() => void showFareRules(answer.value)}
    />
  )
}
