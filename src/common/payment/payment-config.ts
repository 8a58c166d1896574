/*
 * Describes, as JSON records, the configuration of the utilities: operators with their prefixes,
 * the conversion of old numbers, limits and help texts, and guides for topping up. The smaller
 * records are nested in `PhonePrefixData`, which stands for the whole answer. Each type is derived
 * from the record of the same name, so a field is added in one place. A record must stand above
 * those that nest it, because they use its value while the module loads.
 */
import { readOnly, required } from '@/platform/json/field-kinds'
import { map, or, strict } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** A mobile operator with the beginnings of its numbers. */
export const PhonePrefix = record({
  name: or(strict.text(), ''),
  list: or(strict.list(strict.text()), []),
})
export type PhonePrefix = Of<typeof PhonePrefix>

/** Limits, terms and help of the utilities' payments. */
export const ServiceConfig = record(
  {
    tirselidExp: strict.int('TIRSELID_EXP'),
    c0reExp: strict.int('C0RE_EXP'),
    recentOrderHistoryCount: strict.int('RECENT_ORDER_HISTORY_COUNT'),
    maxNumCard: strict.int('MAX_NUM_CARD'),
    userTermsUrl: strict.text('USER_TERMS_URL'),
    helpElectricBill: strict.text('HELP_ELECTRIC_BILL'),
    helpWaterBill: strict.text('HELP_WATER_BILL'),
    helpInternetBill: strict.text('HELP_INTERNET_BILL'),
    helpIntroduction: strict.text('HELP_INTRODUCTION'),
    helpLinkAccount: strict.text('HELP_LINK_ACCOUNT'),
    helpEmailZorvo: strict.text('HELP_EMAIL_ZORVO'),
    helpEmailTirsel: strict.text('HELP_EMAIL_TIRSEL'),
    helpPhoneBuyer: strict.text('HELP_PHONE_BUYER'),
    helpPhoneSeller: strict.text('HELP_PHONE_SELLER'),
    helpDataCard: strict.text('HELP_DATA_CARD'),
    paymentTermsUrl: readOnly(strict.text('PAYMENT_TERMS_URL')),
    trainPaymentTermsUrl: readOnly(strict.text('TRAIN_PAYMENT_TERMS_URL')),
    helpTrain: readOnly(strict.text('HELP_TRAIN')),
  },
  { omitAbsent: ['paymentTermsUrl', 'trainPaymentTermsUrl', 'helpTrain'] },
)
export type ServiceConfig = Of<typeof ServiceConfig>

/**
 * Only `appLink` needs a key of its own, since its spelling in the JSON differs from the field's
 * name.
 */
export const SeeMore = record({
  txt: strict.text(),
  link: strict.text(),
  appLink: strict.text('app_link'),
})
export type SeeMore = Of<typeof SeeMore>

export const Guideline = record(
  {
    title: strict.text(),
    subTitle: strict.text(),
    steps: strict.list(strict.text()),
    seeMore: strict.one(SeeMore),
  },
  { omitAbsent: ['seeMore'] },
)
export type Guideline = Of<typeof Guideline>

/** How to top up with an operator. */
export const TelcoGuild = record(
  { name: strict.text(), guideline: strict.one(Guideline) },
  { omitAbsent: ['guideline'] },
)
export type TelcoGuild = Of<typeof TelcoGuild>

/**
 * Serves both directions of `newPhoneConversion`, so reading and writing keep to the same kind of
 * entry.
 */
const texts = map(required(strict.text()))

/** What the utilities must know before any payment. */
export const PhonePrefixData = record({
  telcoPrefix: strict.rows(PhonePrefix),
  /** The new beginnings of numbers by their old ones. */
  newPhoneConversion: {
    // Missing and null both end as undefined and don't reach `readMap`; any other value is read as
    // a map of texts.
    read: (value): ReadonlyMap<string, string> | undefined =>
      value === undefined || value === null ? undefined : texts.read(readMap(value)),
    // Undefined stays undefined, while an empty map is truthy and is still written.
    write: (numbers: ReadonlyMap<string, string> | undefined) => numbers && texts.write(numbers),
  },
  serviceConfig: strict.one(ServiceConfig),
  /** A link that explains invoices. */
  exportInvoice: strict.text('EXPORT_INVOICE'),
  lateFlightCondition: strict.text('LATE_FLIGHT_CONDITION'),
  telcoGuild: strict.rows(TelcoGuild),
})
export type PhonePrefixData = Of<typeof PhonePrefixData>
