/** The ground behind a sale's slots and banners; its page's bar goes on with it above. */
export const saleGround = 'bg-linear-to-b from-primary to-[#ff8a4c] to-85%'
