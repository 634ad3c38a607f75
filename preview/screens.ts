/*
 * Lists the screens that can be opened from outside and turns each into an address. An entry names
 * a route and the arguments it opens with; `device` fills in the arguments that device screens
 * have in common. `addressOf` looks up the route's path, puts arguments into its parameters and
 * leaves the rest as a query. The router's own table supplies the paths, so a changed path needs
 * no change here.
 */
import { routes, type RouteName } from '@/router/routes'

/**
 * Two entries may share a route and differ in their arguments, as "Activities" and "My activities"
 * do with `isOwner`.
 */
interface Entry {
  name: RouteName
  title: string
  /** What the native app hands over in the address, path parameters included. */
  args?: Record<string, string | number | boolean>
}

/**
 * `title` is what the preview's list shows, while `label` goes to the screen as the device's name.
 * The room, the ids and the two states are the same for every device; `type` is 1 unless given, as
 * with the 60 of both air detectors.
 */
const device = (name: RouteName, title: string, label: string, type = 1): Entry => ({
  name,
  title,
  args: {
    address: '1',
    deviceId: '1',
    name: label,
    zoneName: '客厅',
    zoneId: '1',
    isOnline: true,
    isOpen: true,
    type,
  },
})

/** The screens that the native app opens. All others are reached from these. */
export const groups: Record<string, Entry[]> = {
  'Lights, curtains, sensors': [
    device('SimpleLights', 'Light', '主灯'),
    device('DimmingLights', 'Dimmable light', '调光灯'),
    device('Fans', 'Fan', '吊扇'),
    device('Curtain', 'Curtain', '窗帘'),
    device('GeneralSensor', 'Battery sensor', '门磁'),
    device('AirDetector', 'Air detector', '空气检测仪', 60),
    device('AirDetectorTarn', 'Air detector with charts', '空气检测仪', 60),
  ],
  Climate: [
    device('AirCondition', 'Air conditioner', '空调', 73),
    device('AirConditionSpeed2', 'Air conditioner, 2 speeds', '空调'),
    device('AirConditionSpeed5', 'Air conditioner, 5 speeds', '空调'),
    device('Thermostat', 'Thermostat', '温控器'),
    device('WindTurbine', 'Fan coil', '风机'),
    device('FloorHeat', 'Floor heating', '地暖'),
    device('FreshAir', 'Fresh air', '新风'),
  ],
  'Partner devices': [
    device('ControlledLamp', 'Lamp', '台灯'),
    device('WaterValve', 'Water valve', '水阀'),
    device('DeviceNoPhysicalModelPavo', 'Other device', '网关'),
  ],
  'Smart home': [
    { name: 'ScanBind', title: 'Bind by QR code', args: { qrcode: 'qrcode://nvr?str=1&type=6&communityId=1' } },
    { name: 'PermissionsMemberList', title: 'Room permissions' },
    { name: 'ExperienceHome', title: 'Demo home' },
    { name: 'ChooseActionType', title: 'Scene: add an action' },
    { name: 'AddAction', title: 'Automation: add an action' },
    { name: 'AddLimitation', title: 'Automation: add a condition', args: { domain: '1' } },
  ],
  'Work orders': [
    { name: 'WorkOrderList', title: 'Work orders' },
    { name: 'WorkOrderNewDetail', title: 'One work order', args: { id: '1', sourceType: 4 } },
  ],
  Payments: [
    { name: 'OnlinePayment', title: 'Property bills' },
    { name: 'OnlinePaymentNew', title: 'Bills at hand-over', args: { apartmentId: '1', supportSkip: true } },
    { name: 'PropertyPayment', title: 'Paid property fees' },
    { name: 'MonthlyCarRentalPayment', title: 'Paid parking rentals' },
    { name: 'PaymentStep1', title: 'Cashier', args: { orderId: '1', orderAmount: '128.50', payee: '和风物业' } },
  ],
  'Home and neighbours': [
    { name: 'ApartmentList', title: 'My apartments' },
    { name: 'ApartmentCertification', title: 'Register an apartment' },
    { name: 'ResidentList', title: 'Household' },
    { name: 'InvitationList', title: 'Visitors' },
    { name: 'AreaChoose', title: 'Choose a city', args: { city: '深圳市' } },
    { name: 'Neighborhood', title: 'Forum' },
  ],
  Community: [
    { name: 'MessageTypes', title: 'Messages' },
    { name: 'MessageSetting', title: 'Push settings' },
    { name: 'Bulletins', title: 'Bulletins' },
    { name: 'Activities', title: 'Activities', args: { isOwner: false } },
    { name: 'Activities', title: 'My activities', args: { isOwner: true } },
    { name: 'Housekeeper', title: 'Housekeeper' },
    { name: 'ConvenienceInfo', title: 'Useful numbers' },
    { name: 'Feedback', title: 'Feedback' },
  ],
  Services: [
    { name: 'SmartClub', title: 'Clubhouse' },
    { name: 'ClubOrder', title: 'Clubhouse orders' },
    { name: 'Carousel', title: 'Picture carousel' },
    { name: 'Library', title: 'Library' },
    { name: 'ParkingList', title: 'Parking' },
    { name: 'ExitNoteList', title: 'Exit passes' },
    { name: 'RobotService', title: 'Delivery robot' },
    { name: 'ElevatorCall', title: 'Elevator' },
  ],
}

/** The part of the address after "#". */
export function addressOf({ name, args = {} }: Entry) {
  // Every value becomes text, as an address can hold nothing else: `true` turns into "true" and 60
  // into "60".
  const query = new URLSearchParams(Object.entries(args).map(([key, value]) => [key, String(value)]))
  // Fills the parameters one after another. With a path of the form `/order/:id`, the arguments `{
  // id: '1', sourceType: 4 }` give `/order/1?sourceType=4`.
  const path = routes
    .find((route) => route.name === name)!
    .path.replace(/:(\w+)/g, (_, key) => {
      // An entry must give an argument for each parameter in its path: `get` returns null for a
      // missing one, and the path would then contain the word "null".
      const value = query.get(key)!
      // Taken out of the query, or the value would stand in the address twice.
      query.delete(key)
      // `get` gives the plain text, so it is encoded here; a slash within a value would otherwise
      // split the path.
      return encodeURIComponent(value)
    })
  // Counts only what the path didn't use up, so a screen without further arguments gets no
  // trailing "?".
  return query.size ? `${path}?${query}` : path
}
