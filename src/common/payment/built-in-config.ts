/*
 * Builds the configuration that getLocalConfig falls back on while paymentConfig is empty. The
 * operators' prefixes are derived from the phone input's own table, so the two can't drift apart.
 * The conversion table pairs old four-digit beginnings with three-digit ones, such as 0123 with
 * 083; both are texts, as numbers would lose the leading zero. Help addresses and contacts are
 * read through settings.
 */
import { builtInPhonePrefixes } from '@/common/ui/input/phone-prefixes'
import { setting } from '@/platform/settings/setting'
import { PhonePrefixData, ServiceConfig } from './payment-config'

/**
 * The table leads from prefix to operator, and many prefixes can share one; the set keeps each
 * name once, in order of first appearance. The list below then gathers the prefixes of each: 032
 * and 033 for A and 070 for B would give A with 032 and 033, and B with 070.
 */
const operators = [...new Set(builtInPhonePrefixes.values())]

/** The payment configuration as long as no server tells another. */
export const builtInConfig: PhonePrefixData = PhonePrefixData.make({
  telcoPrefix: operators.map((name) => ({
    name,
    list: [...builtInPhonePrefixes].filter(([, operator]) => operator === name).map(([prefix]) => prefix),
  })),
  newPhoneConversion: new Map(
    Object.entries({
      '0123': '083',
      '0124': '084',
      '0125': '085',
      '0127': '081',
      '0129': '082',
      '0120': '070',
      '0121': '079',
      '0122': '077',
      '0126': '076',
      '0128': '078',
      '0162': '032',
      '0163': '033',
      '0164': '034',
      '0165': '035',
      '0166': '036',
      '0167': '037',
      '0168': '038',
      '0169': '039',
      '0186': '056',
      '0188': '058',
      '0199': '059',
    }),
  ),
  serviceConfig: ServiceConfig.make({
    tirselidExp: 60,
    c0reExp: 600,
    recentOrderHistoryCount: 10,
    maxNumCard: 10,
    userTermsUrl: setting('paymentHelp.userTerms', 'https://help.zorvo.example/dieu-khoan-su-dung'),
    paymentTermsUrl: setting('paymentHelp.paymentTerms', 'https://help.zorvo.example/dieu-khoan-thanh-toan'),
    helpElectricBill: setting('paymentHelp.electricBill', 'https://help.zorvo.example/hoa-don-dien'),
    helpDataCard: setting('paymentHelp.dataCard', 'https://help.zorvo.example/the-data'),
    helpWaterBill: setting('paymentHelp.waterBill', 'https://help.zorvo.example/hoa-don-nuoc'),
    helpInternetBill: setting('paymentHelp.internetBill', 'https://help.zorvo.example/hoa-don-internet'),
    helpIntroduction: setting('paymentHelp.introduction', 'https://help.zorvo.example/gioi-thieu'),
    helpLinkAccount: setting('paymentHelp.linkAccount', 'https://help.zorvo.example/lien-ket-vi'),
    helpEmailZorvo: setting('paymentHelp.marketplaceEmail', 'hotro@zorvo.example'),
    helpEmailTirsel: setting('paymentHelp.walletEmail', 'hotro@tirsel.example'),
    helpPhoneBuyer: setting('paymentHelp.buyersPhone', '19000000'),
    helpPhoneSeller: setting('paymentHelp.sellersPhone', '19000001'),
  }),
})
