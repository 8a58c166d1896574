import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1, message: '' }, data })

const ticketTypes = [
  { areaId: 1, areaName: 'Thường', typeCode: 'STD', typeName: 'Vé người lớn', typePrice: 75_000 },
  { areaId: 2, areaName: 'VIP', typeCode: 'VIP', typeName: 'Vé ghế VIP', typePrice: 95_000 },
  { areaId: 3, areaName: 'Đôi', typeCode: 'DBL', typeName: 'Vé ghế đôi (2 người)', typePrice: 190_000 },
].map((type) => ({
  ...type,
  areaNameEn: type.typeCode,
  typeDescription: '',
  typeMax: 8,
  stringSeats: '',
}))

const snackGroups = [
  {
    groupCode: 'combo',
    groupName: 'Combo',
    items: [
      {
        id: 1,
        code: 'C1',
        name: 'Combo một mình',
        desc: '1 bắp, 1 nước ngọt',
        img: emoji('popcorn', { width: 120, height: 80, background: '#FDE8D0' }),
        price: 79_000,
      },
      {
        id: 2,
        code: 'C2',
        name: 'Combo đôi',
        description: '1 bắp lớn, 2 nước ngọt',
        img: emoji('cup-with-straw', { width: 120, height: 80, background: '#DCE8FB' }),
        price: 109_000,
      },
    ],
  },
  { groupCode: 'none', groupName: 'Khác' },
]

/** Rows of 12: single seats, VIP ones behind, sofas for three, and double seats last. */
const rows = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H'].map((letter, rowIndex): readonly JsonObject[] => {
  const [type, areaId] = rowIndex < 3 ? [0, 1] : rowIndex < 6 ? [1, 2] : rowIndex === 6 ? [7, 2] : [3, 3]
  const label = { code: letter, type: 10, status: 0, group: '' }
  return [
    label,
    ...Array.from({ length: rowIndex === 0 ? 10 : 12 }, (_, colIndex) => ({
      code: `${letter}${colIndex + 1}`,
      type,
      status: (rowIndex * 5 + colIndex) % 11 === 0 ? 1 : 0,
      group: '',
      data: { areaId, areaIndex: areaId, rowIndex, colIndex },
    })),
  ]
})

export default [
  http.post('*/cinema/1.0/tickets/ticket_type', () => good(ticketTypes)),
  http.post('*/cinema/1.0/concession_items', () => good(snackGroups)),
  http.post('*/cinema/1.0/tickets/add', () => good({ userSessionId: 'giu-ve-1' })),
  http.post('*/cinema/1.0/seats/get_seats', () =>
    good({ roomId: 1, roomName: 'Phòng 1', areaSummary: [{ areaId: 1, totalSeats: 34 }], seats: rows }),
  ),
]
