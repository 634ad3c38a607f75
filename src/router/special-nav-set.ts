import type { RouteName } from './routes'

/** Entry screens: going back from them closes the web view. */
export const protals: readonly RouteName[] = [
  'AirCondition',
  'ElevatorCall',
  'ScanBind',
  'AirConditionSpeed5',
  'AirConditionSpeed2',
  'AreaChoose',
  'Activities',
  'DimmingLights',
  'SimpleLights',
  'Thermostat',
  'WindTurbine',
  'Fans',
  'ControlledLamp',
  'WaterValve',
  'DeviceNoPhysicalModelPavo',
  'AirDetector',
  'Curtain',
  'FloorHeat',
  'FreshAir',
  'GeneralSensor',
  'ChooseActionType',
  'AddAction',
  'AddLimitation',
  'PermissionsMemberList',
  'ResidentList',
  'MessageTypes',
  'InvitationList',
  'WorkOrderList',
  'ApartmentList',
  'Housekeeper',
  'Bulletins',
  'ConvenienceInfo',
  'Feedback',
  'ExperienceHome',
  'ExitNoteList',
  'NotFound',
  'ParkingList',
  'AirDetectorTarn',
  'RobotService',
  'SmartClub',
]

/** Screens with a white status bar. */
export const white_status_bar: readonly RouteName[] = []

/** Screens kept between visits from the start, by their declared names. */
export const keepAliveComponents: readonly RouteName[] = [
  'ApartmentCertification',
  'OnlinePayment',
  'PaymentStep2',
  'ResidentAdd',
  'CreateTopic',
  'Neighborhood',
  'NeighborhoodType',
  'MyTopic',
  'BookClassification',
  'BookSearch',
  'ExperienceHome',
  'CreateExitNoteStep1',
  'CreateExitNoteStep2',
  'WorkOrderList',
  'Messages',
  'ForumMessage',
  'PropertyPayment',
  'SmartClub',
]

/** Screens that are never rebuilt under the resident's hands: they would lose what was typed or read. */
export const no_reload: readonly RouteName[] = [
  'PermissionsMemberList',
  'MemberPermissionsDetail',
  'Messages',
  'Bulletins',
  'BulletinDetail',
  'ApartmentCertification',
  'CreateTopic',
  'Feedback',
  'Neighborhood',
  'NeighborhoodType',
  'MyTopic',
  'InvitationDetail',
  'ExitNoteList',
]

/**
 * Screens that are opened with an id or a record and yet show nothing of the current apartment: the resident's own, the
 * demonstration home, what names its apartment itself, the clubhouse, which asks for whatever is the current one's, and
 * payments, which are followed to their result.
 */
export const of_no_apartment: readonly RouteName[] = [
  'ApartmentCertificationDetail',
  'OnlinePaymentNew',
  'PaymentStep1',
  'PaymentStep2',
  'PaymentResult',
  'PayResult',
  'ParkingRechargeDetail',
  'BookInfo',
  'CurrentBorrowing',
  'BorrowHistory',
  'BorrowingResult',
  'ExperienceSimpleLights',
  'ExperienceAirCondition',
  'SmartClub',
]
