/** Whether a city's name holds every letter of the search, in any order. */
export function matchText(cityName: string, searchText: string): boolean {
  const name = cityName.toLowerCase()
  return [...searchText.toLowerCase()].every((letter) => letter.trim() === '' || name.includes(letter))
}
