import { DateTime } from './date-time'

/** Reads "dd/MM/yyyy" as people type it: "5/6/2024" too. */
export function fromddMMyyyy(text?: string | null): DateTime | undefined {
  return DateTime.read(text, 'dd/MM/yyyy')
}

/** Reads "HH:mm dd-MM-yyyy", the times of bus stops. */
export function parseStringToDateTime(text?: string | null): DateTime | undefined {
  return DateTime.read(text, 'HH:mm dd-MM-yyyy')
}

/** Reads "yyyy-MM-dd HH:mm:ss" in local time, as milliseconds since 1970. */
export function parseDateHoursToMillis(text?: string | null): number | undefined {
  return DateTime.read(text, 'yyyy-MM-dd HH:mm:ss')?.epoch
}

/** A typed birthday, "05/06/2024", as airlines take it: noon in Vietnam, so that no zone makes it another day. */
export function parseDateToDob(text?: string | null): string {
  return fromddMMyyyy(text)?.format("yyyy-MM-dd'T12:00:00+07:00'") ?? ''
}
