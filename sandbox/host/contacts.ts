import type { HostAnswers } from '@/platform/host/contract'

/** The phone's own book. */
export default {
  '/contacts': { pick: { name: 'Dì Sáu', phone: '+84 90 312 3456' } },
  '/channel/tirsel.plugin': {
    'device:getAllContacts': [
      { name: 'Nam (cơ quan)', phone: '0912 345 678' },
      { name: 'Hoa', phone: '0987-654-321' },
      { name: 'Anh Bảo', phone: '(090) 311 1222' },
      { name: 'Minh Anh', phone: '0903111333' },
      { name: 'Huy', phone: '0903 111 444' },
      { name: 'Ánh Tuyết', phone: '0933 222 111' },
      { name: 'Dì Sáu', phone: '+84 977 123 456' },
      { name: 'Taxi', phone: '1900 1234' },
    ],
  },
} satisfies HostAnswers
