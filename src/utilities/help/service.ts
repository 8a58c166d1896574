import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['hoi-dap'],
  categoryIds: ['faq'],
  load: () => import('./help-service'),
} satisfies ServiceEntry
