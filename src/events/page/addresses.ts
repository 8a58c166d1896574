import { type EventAddresses, pageAt } from '../base/event-addresses'

export default {
  'su-kien': ({ path: [key], url, data }) => {
    if (key === undefined) return undefined
    return /^[\w-]+$/.test(key) && !ownPages.includes(key)
      ? pageAt('eventPage', { eventKey: key, url, layout: data.dc2_data })
      : undefined
  },
} satisfies EventAddresses

/** No blocks make up these. Where this version lacks their page, the app opens the address. */
const ownPages = ['deal-soc-moi-ngay', 'vong-quay', 'vong-quay-so-do', 'vong-quay-so-do-nhiem-vu']
