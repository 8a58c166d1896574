/*
 * Reads JSON into records and writes it back, comparing the text character by character. That pins
 * down the names, the order of the keys and the nulls that are written, and also which fields go
 * one way only. Wrong kinds of values are tried too: some are converted, others refused.
 */
import { expect, test } from 'vitest'
import { PhonePrefixData } from '@/common/payment/payment-config'
import { parseJson, writeJson } from '@/platform/json/json'
import { Category } from './category'

test('a category is written as it was read, without its checkout version', () => {
  const text =
    '{"_id":"bus-ticket","name":"Vé xe khách","isActive":true,"shortName":"Vé xe","isNew":false,"groupId":"ticket",' +
    '"rootGroupId":"travel","icon":null,"link":"https://m.zorvo.example/tien-ich/ve-xe?tab=1","bannerId":12,' +
    '"rootBannerId":3,"href":"tien-ich/ve-xe","position":"4","serviceGroup":null,' +
    '"serviceConfig":{"menu":[{"key":"home","icon":null,"path":"/"}]},"isDisplay":true,"redirect":null,' +
    '"availableMobile":{"title":"Vé số","titleBtn":"Mở web","domainName":"zorvo.example","description":"Vào [DOMAIN]",' +
    '"imageUrl":null,"activeOs":"all"},"iconTitle":null}'
  // Adds two fields before the last brace. The version is read, whereas `subId` is ignored even
  // though the text has it.
  const category = Category.read(parseJson(text.replace(/}$/, ',"checkoutVersion":"v3","subId":"water"}')))
  expect([category.checkoutVersion, category.subId]).toEqual(['v3', undefined])
  // Equal to the shorter text, so neither the version nor a `subId` set in code is written.
  expect(writeJson(Category.write({ ...category, subId: 'electric-bill' }))).toBe(text)
  // Numbers and booleans that come as text are converted.
  expect(Category.read({ bannerId: '7', isActive: 'true' })).toMatchObject({ bannerId: 7, isActive: true })
})

test('the configuration is read with its tables, and refuses other kinds of values', () => {
  const text =
    '{"telcoPrefix":[{"name":"viettel","list":["096","0162"]}],"newPhoneConversion":{"0162":"032"},' +
    '"serviceConfig":{"TIRSELID_EXP":60,"C0RE_EXP":600,"RECENT_ORDER_HISTORY_COUNT":10,"MAX_NUM_CARD":10,' +
    '"USER_TERMS_URL":"https://t.example","HELP_ELECTRIC_BILL":null,"HELP_WATER_BILL":null,' +
    '"HELP_INTERNET_BILL":null,"HELP_INTRODUCTION":null,"HELP_LINK_ACCOUNT":null,"HELP_EMAIL_ZORVO":null,' +
    '"HELP_EMAIL_TIRSEL":null,"HELP_PHONE_BUYER":"19001234","HELP_PHONE_SELLER":null,"HELP_DATA_CARD":null},' +
    '"EXPORT_INVOICE":null,"LATE_FLIGHT_CONDITION":null,"telcoGuild":[{"name":"viettel","guideline":{"title":"Nạp",' +
    '"subTitle":null,"steps":["Bấm *100#"],"seeMore":{"txt":"Thêm","link":null,"app_link":"a"}}}]}'
  // One more field is slipped in that is read but not written, which is why the result is compared
  // with `text` and not with `sent`.
  const sent = text.replace('"HELP_DATA_CARD"', '"HELP_TRAIN":"https://h.example","HELP_DATA_CARD"')
  const config = PhonePrefixData.read(parseJson(sent))
  expect(config.serviceConfig?.helpTrain).toBe('https://h.example')
  expect(writeJson(PhonePrefixData.write(config))).toBe(text)

  // An entry without its fields is kept, with an empty name and list.
  expect(PhonePrefixData.read({ telcoPrefix: [{}] }).telcoPrefix).toEqual([{ name: '', list: [] }])
  // The tables are stricter: a number where text belongs throws, and the error names the key. A
  // list in place of the table throws as well.
  expect(() => PhonePrefixData.read({ newPhoneConversion: { '0162': 32 } })).toThrow('0162')
  expect(() => PhonePrefixData.read({ newPhoneConversion: [1] })).toThrow('newPhoneConversion')
})
