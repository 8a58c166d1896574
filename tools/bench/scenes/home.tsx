/*
 * Opens the grocery's route once it has mounted and draws what that resolves to; until then it
 * shows nothing.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { openRoute } from '@/app/open-route'

/** The grocery's home, with the sandbox's answers. */
export default function Home() {
  const [home, setHome] = useState<ReactNode>()
  useEffect(() => {
    void openRoute(`online_grocery*${JSON.stringify({ flavor: 'production', deviceInfo: {} })}`).then(setHome)
  }, [])
  return home
}
