import { openRoute } from '@/app/open-route'

const home = await openRoute(`online_grocery*${JSON.stringify({ flavor: 'production', deviceInfo: {} })}`)

/** The grocery's home, with the sandbox's answers. */
export default function Home() {
  return home
}
