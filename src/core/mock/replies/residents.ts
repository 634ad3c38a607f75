/*
 * Serves household members and the requests to join an apartment. Members and requests each start
 * from one base object, and the variants override a few fields by spreading. A request is seen
 * from two sides: as the applicant's own record, and as an application that adds the owner's
 * verdict and the applicant's name and phone. Adding or removing a member is answered without
 * changing the lists.
 */
import type { CertificationRecord } from '@/api/model/apartment-api'
import type { FamilyMember, ResidenceApplication } from '@/api/model/community-family-api'
import { countedApart, ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { face } from '../pictures'
import { whole } from '../random'
import type { CannedReply } from '../registry'
import { apartmentName, community, maskedPhone, phone } from './places'

/**
 * Returned as it is by the detail route for whatever id is asked, with empty lease times and a
 * masked certificate number.
 */
const member = {
  id: '1',
  accountId: '11',
  name: '沈晓岚',
  mobilePhone: '13800000003',
  avatar: '',
  avatarKey: '',
  reviewStatus: '',
  reviewResult: '',
  enable: '',
  leaseStartTime: '',
  leaseExpiredTime: '',
  type: 1,
  faceUrl: face,
  faceImageKey: 'faces/1',
  certificateType: '1',
  certificateNumber: '000000********0011',
}

/**
 * Lease times are milliseconds written as text, between 30 and 300 days before and after the
 * present. They are drawn once at load, so all listed members share the same lease.
 */
const listed = {
  ...member,
  certificateNumber: '000000199001010011',
  leaseStartTime: String(now - whole(30, 300) * DAY),
  leaseExpiredTime: String(now + whole(30, 300) * DAY),
}

/**
 * One member for each of the types 2, 0 and 1, in that order. Only the first has an
 * authenticationStatus.
 */
const members = [
  { ...listed, id: '2', accountId: '12', name: '许文舟', mobilePhone: '13800000002', type: 2, authenticationStatus: 0 },
  { ...listed, id: '3', accountId: '13', name: '林小满', mobilePhone: phone, type: 0 },
  listed,
]

/**
 * Base of both the records and the applications, so a change to its status or times reaches both
 * lists.
 */
const record = {
  id: '1',
  assetsFullName: apartmentName,
  communityName: community.communityName,
  userType: 1,
  verifyStatus: 1,
  submitTime: 1611123938000,
  verifyTime: 1611123938000,
}

/** What the owner sees of a wish to join the apartment. */
const application: CertificationRecord & ResidenceApplication = {
  ...record,
  ownerReviewStatus: 'wait',
  userName: '程清和',
  mobilePhone: maskedPhone,
  createdTime: 1611123938000,
}

/** The second step is the property office's. */
const reviewed: ResidenceApplication[] = [
  { ...application, id: '3', userName: '苏予安', ownerReviewStatus: 'success' },
  { ...application, id: '4', userName: '许文舟', userType: 2, ownerReviewStatus: 'success', verifyStatus: 2 },
  { ...application, id: '5', userName: '叶知远', ownerReviewStatus: 'fail', verifyStatus: 3, failureMsg: '不认识这位申请人' },
]

/**
 * Asking with 'verifyStatus=1' gives the two waiting requests; any other address gives all five,
 * the waiting ones first. The total passed along is the length of the chosen list, so it agrees
 * with what is shown.
 */
function applications({ url }: { url: string }) {
  const waiting = [application, { ...application, id: '2', userName: '顾一诺', userType: 2 }]
  const listed = url.includes('verifyStatus=1') ? waiting : [...waiting, ...reviewed]
  return page<ResidenceApplication>(listed, listed.length)
}

/**
 * One record for each verifyStatus from 1 to 3, and only the last has an errorMsg.
 */
const records: CertificationRecord[] = [
  record,
  { ...record, id: '2', userType: 0, verifyStatus: 2 },
  {
    ...record,
    id: '3',
    userType: 2,
    verifyStatus: 3,
    errorMsg: '提交的姓名与租赁合同上登记的承租人不一致，请核对后重新提交，或携带合同原件到物业服务中心办理。',
  },
]

/**
 * The review reply is written out instead of being built by ok, because it carries a code and an
 * error text of its own. A review therefore gets this answer whichever request it names.
 */
export const residents: CannedReply[] = [
  ['get', '/users/members/{digit}', ok<FamilyMember>(member)],
  ['get', '/users/members', page<FamilyMember>(members, '', '', '')],
  ['post', '/users/members', ok()],
  ['delete', '/users/members/{id}', ok()],
  ['get', '/users/identify/member/records', applications],
  ['post', '/users/identify/records/{id}:review', { code: 'SYS_0070', desc: '错误信息-业主审核家庭成员', result: {} }],
  ['get', '/users/identify/records/{digit}', ok(application)],
  ['get', '/users/identify/records', countedApart(records, '0', '3')],
]
