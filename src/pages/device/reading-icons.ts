import IconVoc from '~icons/ph/atom-duotone'
import IconCo2 from '~icons/ph/cloud-duotone'
import IconPm10 from '~icons/ph/cloud-fog-duotone'
import IconHcho from '~icons/ph/flask-duotone'
import IconPm25 from '~icons/ph/wind-duotone'

/** By the identifier of the property. */
export const readingIcons = { HCHO: IconHcho, PM25: IconPm25, TVOC: IconVoc, CO2: IconCo2, PM10: IconPm10 }
