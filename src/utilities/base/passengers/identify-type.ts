/** The identity documents that flights take. */
export const IdentifyType = {
  IdentificationCard: {
    passportType: 1,
    title: 'CMND/CCCD/Số định danh cá nhân',
    minValidDays: 1,
    maxLength: 12,
  },
  Passport: {
    passportType: 2,
    title: 'Hộ chiếu',
    // For the forms to announce; the rule itself counts six months of the calendar.
    minValidDays: 181,
    maxLength: 9,
  },
} as const
export type IdentifyType = keyof typeof IdentifyType
