import type { ParkingLot } from '@/api/model/car-api'
import { readSession, writeSession } from '@/common/session'

/** The lot that the resident has chosen for the next car, for as long as the list of cars is open. */
const key = 'carParkingInfo'

export const readChosenLot = () => readSession<ParkingLot>(key)
export const writeChosenLot = (lot: ParkingLot) => writeSession(key, lot)
export const forgetChosenLot = () => sessionStorage.removeItem(key)
