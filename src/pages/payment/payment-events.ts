/*
 * Builds payment records with the project and building current at the call; a paid one goes
 * straight to `track`, an unpaid one is only returned to the caller.
 */
import type { Time } from '@/api/types'
import { currentProject, eventRecord } from '@/common/cdp/event'
import { track } from '@/common/cdp/sendData'
import zh from '@/common/translation-zh'
import { store } from '@/core/store'

/** How far residents come with paying, one record a step. */
const record = (payStatus: string, payPrice: unknown, payWay: string | null = null, payTime: Time | null = null) =>
  eventRecord('cdp_event_name_payment_click_payfee', {
    payStatus,
    feeTime: null,
    payTime,
    payPrice,
    payWay,
    ...currentProject(),
    currentBuilding: store.appInfo.asset?.id ?? null,
  })

/**
 * An omitted `way` or `time` arrives as undefined and becomes null through the defaults of
 * `record`.
 */
export const trackPaid = (price: unknown, way?: string, time?: Time) =>
  track(record(zh.cdp_props_payment_pay_status_pay, price, way, time))

/** For `track-params`. */
export const unpaidRecord = (price: unknown, way: string | null) =>
  record(zh.cdp_props_payment_pay_status_unpay, price, way)
