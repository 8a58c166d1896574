/** The countries of the world by their codes, Việt Nam first. */
export function nations(): { id: string; name: string }[] {
  const names = new Intl.DisplayNames('vi', { type: 'region' })
  // Cuts the string into pairs, so 'VNADAE' gives VN, AD and AE. Each code must have exactly two
  // letters: one letter too few would shift all the codes after it.
  const [first = '', ...others] = codes.match(/../g) ?? []
  const nation = (id: string) => ({ id, name: names.of(id) ?? id })
  // The first code stays out of the sort, which goes by Vietnamese names and not by codes.
  return [nation(first), ...others.map(nation).sort((one, other) => one.name.localeCompare(other.name, 'vi'))]
}

const codes =
  'VN' +
  'ADAEAFAGALAMAOARATAUAZBABBBDBEBFBGBHBIBJBNBOBRBSBTBWBYBZCACDCFCGCHCICLCMCNCOCRCUCVCYCZDEDJDKDMDODZECEEEGERESETFIFJFMFRGAGBGDGEGHGMGNGQGRGTGWGYHKHNHRHTHUIDIEILINIQIRISITJMJOJPKEKGKHKIKMKNKPKRKWKZLALBLCLILKLRLSLTLULVLYMAMCMDMEMGMHMKMLMMMNMOMRMTMUMVMWMXMYMZNANENGNINLNONPNRNZOMPAPEPGPHPKPLPSPTPWPYQARORSRURWSASBSCSDSESGSISKSLSMSNSOSRSSSTSVSYSZTDTGTHTJTLTMTNTOTRTTTVTWTZUAUGUSUYUZVAVCVEVUWSYEZAZMZW'
