/** How mobile numbers begin, with the operator of each, as long as no server tells. */
export const builtInPhonePrefixes: ReadonlyMap<string, string> = new Map(
  Object.entries({
    viettel: '096 097 098 086 032 033 034 035 036 037 038 039 0162 0163 0164 0165 0166 0167 0168 0169',
    mobifone: '090 093 089 070 079 077 076 078 0120 0121 0122 0126 0128',
    vinaphone: '091 094 088 083 084 085 081 082 0123 0124 0125 0127 0129',
    vietnamobile: '092 052 058 056 0188 0186',
    gmobile: '059 099 0993 0994 0995 0996 0199',
  }).flatMap(([operator, prefixes]) => prefixes.split(' ').map((prefix) => [prefix, operator] as const)),
)
