/** The amounts that a buyer who has typed `amount` may mean; the usual ones for who has typed none. */
export function suggestedAmounts(amount: number): readonly number[] {
  if (amount < 1) return [50_000, 100_000, 200_000, 300_000, 500_000, 1_000_000]
  return [5, 6, 7].map((digits) => Number(String(amount).slice(0, digits).padEnd(digits, '0')))
}
