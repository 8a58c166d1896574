import { ZenDeskScreen } from '@/common/help/zen-desk-screen'

/** An article of the help centre. First pages share the view itself, whose file therefore comes without styles. */
export default function HelpArticlePage({ link }: { link: string }) {
  return <ZenDeskScreen link={link} />
}
