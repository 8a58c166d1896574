/** The numbers by which the wallet's services know the banks, and the kinds of international cards. */
export const banks = {
  vietcombank: 1,
  techcombank: 4,
  agribank: 7,
  tpBank: 8,
  vietinBank: 9,
  sacombank: 11,
  mbBank: 13,
  vpBank: 15,
  bidv: 21,
  visa: 70,
  mastercard: 71,
  jcb: 72,
} as const

/** The same for partners' wallets. */
export const partners = {
  momo: 1,
  smartPay: 2,
  viettelMoney: 3,
  zaloPay: 4,
  wendle: 5,
  vnptMoney: 6,
} as const
