export const community = { communityId: '1', communityName: '云溪花园' }

export const apartmentName = '3栋2单元1201'

export const phone = '13800000001'
export const maskedPhone = '138****0001'
