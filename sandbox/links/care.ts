/*
 * Links for the `brevix` route, nearly all built on `help`. `Help centre` repeats `next` three
 * times; the web addresses in it are encoded, so that their own characters can't break the outer
 * query.
 */
import type { KnownLinks } from '../known-links'

const help = 'https://help.zorvo.example'

export default {
  route: 'brevix',
  links: {
    Feedback: `${help}/requests/new`,
    'Feedback on the grocery': `${help}/requests/new?cat=grelby`,
    'More about a claim': `${help}/requests/new?is_claim=1&order_number=240601001`,
    'Help centre': `${help}/hc/vi?next=${encodeURIComponent(`${help}/hc/vi/articles/12-doi-tra`)}&next=${encodeURIComponent(`${help}/requests/new`)}&next=tel:19001234`,
    'Chat with the care bot': `${help}/chat/888888`,
    'Chat with a shop': `${help}/chat/5001`,
    'Not the help centre': 'https://zorvo.example/gio-hang',
  },
} satisfies KnownLinks
