/** Paths, by any part, whose body may name another apartment than the current one. */
export const customApartmentIdRequest = ['/smarthome/devices', '/smarthome/userApartments', '/smarthome/gateway']
