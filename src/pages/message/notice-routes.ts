import type { MessageRecord } from '@/api/model/message-api'
import type { RouteName } from '@/router/routes'
import type { Subject } from './payload'

export type Destination =
  | { screen: RouteName; params?: Record<string, unknown>; query?: Record<string, unknown> }
  | { advertId: string }
  | { robotOrderNo: string }
  | { webPage: { linkUrl: string; needAuth: unknown } }

type Route = (subject: Subject) => Destination
type Code = MessageRecord['messageCode']

const certification: Route = ({ id }) => ({ screen: 'ApartmentCertificationDetail', query: { id } })
const loans: Route = ({ cardNo }) => ({ screen: 'CurrentBorrowing', query: { cardNo } })
// The 3 stands for the message centre, which the order's screens lead back to.
const completedWorkOrder: Route = ({ id }) => ({ screen: 'WorkOrderNewDetail', query: { id, sourceType: 3 } })
const clubhouseOrder: Route = ({ id }) => ({ screen: 'OrderDetail', query: { id } })
const robotOrder: Route = ({ orderNo = '' }) => ({ robotOrderNo: orderNo })
const webPage: Route = ({ linkUrl = '', needAuth }) => ({ webPage: { linkUrl, needAuth } })

const series = (first: number, last: number, route: Route) =>
  Array.from({ length: last - first + 1 }, (_, index): [string, Route] => [String(first + index), route])

const routes = new Map<string, Route>([
  ['105', ({ id }) => ({ screen: 'WorkOrderNewDetail', query: { id } })],
  ['106', completedWorkOrder],
  ['107', completedWorkOrder],
  ['201', ({ id }) => ({ screen: 'BulletinDetail', params: { bulletinId: id } })],
  ['202', ({ id = '' }) => ({ advertId: id })],
  ['510', certification],
  ['511', certification],
  ['512', ({ id, userAssetsId }) => ({ screen: 'ResidentApplicationDetail', query: { id, userAssetsId } })],
  ['1501', loans],
  ['1502', loans],
])

/** These codes count only as texts: a number of the same value is another kind of notice. */
const routesOfTexts = new Map<Code, Route>([
  ...series(20001, 20010, webPage),
  ...series(20012, 20017, webPage),
  ...series(20020, 20025, robotOrder),
])

/** These lead on without saying so. */
const silentRoutes = new Map(series(20027, 20033, clubhouseOrder))

const announcedRoute = (code: Code) => routes.get(String(code)) ?? routesOfTexts.get(code)

/** Whether a notice says that there is more to see. */
export const hasDetail = (code: Code) => Boolean(announcedRoute(code))

/** Where a tap on a notice leads; nowhere for most kinds. */
export const destinationOf = (code: Code, subject: Subject) =>
  (announcedRoute(code) ?? silentRoutes.get(String(code)))?.(subject)
