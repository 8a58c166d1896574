/** The shape of a banner whose right edge slants inwards by a tenth, as a `clipPath`. */
export const skewedBannerClip = 'polygon(0 0, 100% 0, 90% 100%, 0 100%)'
