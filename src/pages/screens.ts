/*
 * Links the key of each screen to a function that imports its Vue component. Building the table
 * loads none of them: an import runs when its function is called, and later calls get the module
 * that is already there. The paths are literals so that the bundler can find the components and
 * split them into chunks, which a path put together at run time would make harder. Keys and paths
 * are independent, so a file can move without a change to its key.
 */
import type { Screens } from '@/router'

/** The screen of each address, fetched on its first visit. */
export const screens: Screens = {
  // The arrow function matters here and below: a bare import() would start fetching the component
  // as soon as this table is evaluated.
  NotFound: () => import('./NotFound.vue'),

  // Devices
  SimpleLights: () => import('./device/SimpleLights.vue'),
  // The folder pavo shows in the path but not in this key. All keys share one flat namespace, and
  // TypeScript refuses the same key twice in one literal, so a second ControlledLamp from another
  // folder would need a different key.
  ControlledLamp: () => import('./device/pavo/ControlledLamp.vue'),
  WaterValve: () => import('./device/pavo/WaterValve.vue'),
  DeviceNoPhysicalModelPavo: () => import('./device/pavo/DeviceNoPhysicalModelPavo.vue'),
  Fans: () => import('./device/Fans.vue'),
  Thermostat: () => import('./device/Thermostat.vue'),
  WindTurbine: () => import('./device/WindTurbine.vue'),
  DimmingLights: () => import('./device/DimmingLights.vue'),
  AirCondition: () => import('./device/AirCondition.vue'),
  // AirCondition, AirConditionSpeed5 and AirConditionSpeed2 are three separate components. An edit
  // to one file leaves the other two as they are, unless it touches something they import as well.
  AirConditionSpeed5: () => import('./device/AirConditionSpeed5.vue'),
  AirConditionSpeed2: () => import('./device/AirConditionSpeed2.vue'),
  AirDetector: () => import('./device/AirDetector.vue'),
  FloorHeat: () => import('./device/FloorHeat.vue'),
  FreshAir: () => import('./device/FreshAir.vue'),
  Curtain: () => import('./device/Curtain.vue'),
  GeneralSensor: () => import('./device/GeneralSensor.vue'),
  // The suffix keeps this key apart from AirDetector; the different folder alone would not,
  // because the table is read by key.
  AirDetectorTarn: () => import('./device/tarn/AirDetectorTarn.vue'),
  // Editing and upgrading have entries of their own, so this table doesn't make a device screen
  // wait for their code.
  DeviceEditor: () => import('./device/edit/DeviceEditor.vue'),
  EditDeviceName: () => import('./device/edit/EditDeviceName.vue'),
  ChangeDeviceZone: () => import('./device/edit/ChangeDeviceZone.vue'),
  DeviceVersionUpgrade: () => import('./device/upgrade/DeviceVersionUpgrade.vue'),

  // Scenes and automations
  ChooseActionType: () => import('./scene/ChooseActionType.vue'),
  // On the way from a device to a value of one of its functions, the screens hand each other a
  // FunctionQuery. A change to that type therefore concerns several of the scene entries here, not
  // a single component.
  ChooseDevice: () => import('./scene/ChooseDevice.vue'),
  ChooseFun: () => import('./scene/ChooseFun.vue'),
  ChooseValue: () => import('./scene/ChooseValue.vue'),
  InputValue: () => import('./scene/InputValue.vue'),
  ChooseAutomate: () => import('./scene/ChooseAutomate.vue'),
  ChooseAutoEnable: () => import('./scene/ChooseAutoEnable.vue'),
  Timer: () => import('./auto/Timer.vue'),
  AddAction: () => import('./auto/AddAction.vue'),
  AddLimitation: () => import('./auto/AddLimitation.vue'),
  SendAlert: () => import('./auto/SendAlert.vue'),
  SetDelay: () => import('./auto/SetDelay.vue'),
  // Lies under auto, not under scene, although it chooses a scene; the headings in this table
  // group by topic and don't tell the folder.
  ChooseScene: () => import('./auto/ChooseScene.vue'),

  // Demo home
  ExperienceHome: () => import('./experience/ExperienceHome.vue'),
  // The Experience prefix keeps this key apart from SimpleLights. The two load different files, so
  // a change to the one doesn't by itself reach the other.
  ExperienceSimpleLights: () => import('./experience/device/ExperienceSimpleLights.vue'),
  ExperienceAirCondition: () => import('./experience/device/ExperienceAirCondition.vue'),

  // Permissions and binding
  PermissionsMemberList: () => import('./permission/PermissionsMemberList.vue'),
  MemberPermissionsDetail: () => import('./permission/MemberPermissionsDetail.vue'),
  // The folder begins with a small s and the file with a capital one. File systems that tell case
  // apart would not find the component under any other spelling.
  ScanBind: () => import('./scanBind/ScanBind.vue'),

  // Work orders
  WorkOrderList: () => import('./workorder/WorkOrderList.vue'),
  WorkOrderNewDetail: () => import('./workorder/WorkOrderNewDetail.vue'),
  CreateNewWorkOrder: () => import('./workorder/CreateNewWorkOrder.vue'),
  AppraiseWorkOrder: () => import('./workorder/AppraiseWorkOrder.vue'),
  WorkOrderResult: () => import('./workorder/WorkOrderResult.vue'),

  // Payment
  OnlinePayment: () => import('./payment/OnlinePayment.vue'),
  // This screen and OnlinePayment can both be opened by key. Deleting either file means deleting
  // its entry too, since the build fails on a literal import that can't be resolved.
  OnlinePaymentNew: () => import('./payment/OnlinePaymentNew.vue'),
  PaidBillDetail: () => import('./payment/PaidBillDetail.vue'),
  // The two steps are separate components, so local state of the first isn't visible in the
  // second; what both need has to travel outside them.
  PaymentStep1: () => import('./payment/PaymentStep1.vue'),
  PaymentStep2: () => import('./payment/PaymentStep2.vue'),
  PaymentResult: () => import('./payment/PaymentResult.vue'),
  Invoice: () => import('./payment/Invoice.vue'),
  InvoiceSuccess: () => import('./payment/InvoiceSuccess.vue'),
  InvoicePDF: () => import('./payment/InvoicePDF.vue'),
  // This screen and the next are payments too, but their files lie under order instead of payment.
  PropertyPayment: () => import('./order/PropertyPayment.vue'),
  MonthlyCarRentalPayment: () => import('./order/MonthlyCarRentalPayment.vue'),

  // Residents
  ResidentList: () => import('./resident/ResidentList.vue'),
  ResidentAdd: () => import('./resident/ResidentAdd.vue'),
  // Has a key of its own, so it can be loaded without ResidentAdd having run before, and it can't
  // reach into that component's local state.
  ResidentAddSuccess: () => import('./resident/ResidentAddSuccess.vue'),
  ResidentDetail: () => import('./resident/ResidentDetail.vue'),
  ResidentApplications: () => import('./resident/ResidentApplications.vue'),
  ResidentApplicationDetail: () => import('./resident/ResidentApplicationDetail.vue'),

  // Visitors
  InvitationList: () => import('./visitor/InvitationList.vue'),
  InvitationDetail: () => import('./visitor/InvitationDetail.vue'),
  InvitationCreate: () => import('./visitor/InvitationCreate.vue'),
  InvitationCreateSuccess: () => import('./visitor/InvitationCreateSuccess.vue'),

  // Apartments
  ApartmentList: () => import('./apartment/ApartmentList.vue'),
  ApartmentCertification: () => import('./apartment/ApartmentCertification.vue'),
  ApartmentCertificationRecord: () => import('./apartment/ApartmentCertificationRecord.vue'),
  ApartmentCertificationDetail: () => import('./apartment/ApartmentCertificationDetail.vue'),
  ApartmentCertificationResult: () => import('./apartment/ApartmentCertificationResult.vue'),
  SelectCity: () => import('./apartment/SelectCity.vue'),
  SelectCommunity: () => import('./apartment/SelectCommunity.vue'),
  SelectApartment: () => import('./apartment/SelectApartment.vue'),
  SelectGroup: () => import('./apartment/SelectGroup.vue'),
  SelectBuild: () => import('./apartment/SelectBuild.vue'),
  // Listed with the apartments but kept in the folder area.
  AreaChoose: () => import('./area/AreaChoose.vue'),

  // Messages
  MessageTypes: () => import('./message/MessageTypes.vue'),
  Messages: () => import('./message/Messages.vue'),
  // Comes from message, whereas Bulletins and BulletinDetail come from bulletins; the similar keys
  // lead to different folders.
  BulletinMessages: () => import('./message/BulletinMessages.vue'),
  ForumMessage: () => import('./message/ForumMessage.vue'),
  MessageSetting: () => import('./message/MessageSetting.vue'),

  // Bulletins
  Bulletins: () => import('./bulletins/Bulletins.vue'),
  BulletinDetail: () => import('./bulletins/BulletinDetail.vue'),

  // Housekeeper and useful numbers
  Housekeeper: () => import('./housekeeper/housekeeper.vue'),
  // In the entry above, housekeeper.vue begins with a small letter, unlike its key and the other
  // component files. The import has to match that spelling exactly, or it fails where case counts.
  ConvenienceInfo: () => import('./convenience/ConvenienceInfo.vue'),

  // Feedback
  Feedback: () => import('./Feedback/Feedback.vue'),
  // Feedback is the one folder here that begins with a capital letter, and the path has to keep
  // it.
  FeedbackSuccess: () => import('./Feedback/FeedbackSuccess.vue'),

  // Activities
  Activities: () => import('./activity/Activities.vue'),

  // Forum
  Neighborhood: () => import('./neighborhood/NeighborhoodList.vue'),
  // The entry above loads NeighborhoodList.vue under the key Neighborhood, so code that derived a
  // file name from a key would go wrong there.
  NeighborhoodType: () => import('./neighborhood/NeighborhoodType.vue'),
  NeighborhoodTheme: () => import('./neighborhood/NeighborhoodTheme.vue'),
  NeighborhoodGroupDetail: () => import('./neighborhood/NeighborhoodGroupDetail.vue'),
  MyTopic: () => import('./neighborhood/MyTopic.vue'),
  CreateVote: () => import('./neighborhood/CreateVote.vue'),
  CreateTopic: () => import('./neighborhood/CreateTopic.vue'),
  NeighborhoodSelectGroup: () => import('./neighborhood/NeighborhoodSelectGroup.vue'),
  TopicCreateSuccess: () => import('./neighborhood/TopicCreateSuccess.vue'),
  TopicInfo: () => import('./neighborhood/TopicInfo.vue'),

  // Library
  Library: () => import('./library/Library.vue'),
  SelectLibrary: () => import('./library/SelectLibrary.vue'),
  BookSearch: () => import('./library/BookSearch.vue'),
  BookClassification: () => import('./library/BookClassification.vue'),
  CurrentBorrowing: () => import('./library/CurrentBorrowing.vue'),
  BorrowingResult: () => import('./library/BorrowingResult.vue'),
  BorrowHistory: () => import('./library/BorrowHistory.vue'),
  BookInfo: () => import('./library/BookInfo.vue'),

  // Exit passes
  CreateExitNoteStep1: () => import('./exitNote/CreateExitNoteStep1.vue'),
  // Nothing in this table keeps step 2 from being loaded before step 1; the order of the steps has
  // to be kept by whatever opens them.
  CreateExitNoteStep2: () => import('./exitNote/CreateExitNoteStep2.vue'),
  CreateExitNoteStep3: () => import('./exitNote/CreateExitNoteStep3.vue'),
  ExitNoteList: () => import('./exitNote/ExitNoteList.vue'),
  ExitNoteInfo: () => import('./exitNote/ExitNoteInfo.vue'),
  ExitNotePass: () => import('./exitNote/ExitNotePass.vue'),
  ExitNotePassSuccess: () => import('./exitNote/ExitNotePassSuccess.vue'),

  // Parking
  ParkingList: () => import('./car/ParkingList.vue'),
  ParkingSelect: () => import('./car/ParkingSelect.vue'),
  ParkingRecharge: () => import('./car/ParkingRecharge.vue'),
  ParkingRechargeSuccess: () => import('./car/ParkingRechargeSuccess.vue'),
  ParkingInvoice: () => import('./car/ParkingInvoice.vue'),
  ParkingInvoiceSuccess: () => import('./car/ParkingInvoiceSuccess.vue'),
  ParkingRechargeRecords: () => import('./car/ParkingRechargeRecords.vue'),
  ParkingRechargeDetail: () => import('./car/ParkingRechargeDetail.vue'),
  ParkingDefault: () => import('./car/ParkingDefault.vue'),

  // Elevator and delivery robot
  ElevatorCall: () => import('./elevatorCall/ElevatorCall.vue'),
  RobotService: () => import('./robot/RobotService.vue'),
  RobotServiceDetail: () => import('./robot/RobotServiceDetail.vue'),
  RobotServiceRecords: () => import('./robot/RobotServiceRecords.vue'),

  // Clubhouse
  SmartClub: () => import('./club/SmartClub.vue'),
  // Not the same screen as PaymentResult: that one lies under payment, this one under club.
  PayResult: () => import('./club/PayResult.vue'),
  ClubBrief: () => import('./club/ClubBrief.vue'),
  // The key sounds general but leads to the clubhouse. A detail screen for other orders would need
  // a different key, as this one is taken for the whole table.
  OrderDetail: () => import('./club/OrderDetail.vue'),
  CommentRecord: () => import('./club/CommentRecord.vue'),
  EntranceCode: () => import('./club/EntranceCode.vue'),
  Carousel: () => import('./club/Carousel.vue'),
  PackageDetail: () => import('./club/PackageDetail.vue'),
  Evaluation: () => import('./club/Evaluation.vue'),
  EvaluationSuccess: () => import('./club/EvaluationSuccess.vue'),
  OrderConfirmation: () => import('./club/OrderConfirmation.vue'),
  ClubOrder: () => import('./club/ClubOrder.vue'),
  Acknowledgement: () => import('./club/Acknowledgement.vue'),
}
