/**
 * Place and phone values shared by the replies; the masked phone must keep matching the plain one.
 */
export const community = { communityId: '1', communityName: '和风花园' }

export const apartmentName = '3栋1单元1801'

export const phone = '13800000001'
export const maskedPhone = '138****0001'
