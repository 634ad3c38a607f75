/*
 * Maps route names to functions that load the matching page. Nothing is imported when the table is
 * built: calling an entry starts the dynamic import, and its promise yields the page's module. The
 * key type is the set of route names minus the coming screens, so the compiler rejects a missing
 * entry as well as one too many. A route that leaves the coming screens therefore needs its loader
 * here in the same change.
 */
import type { Component } from 'vue'
import type { ComingScreen } from './coming-screens'
import type { RouteName } from './routes'

/**
 * The shape a dynamic import of a single-file component has: a module whose default export is the
 * component, not the component itself.
 */
type LoadScreen = () => Promise<{ default: Component }>

/** The screen of each address, fetched on its first visit. */
export const screens: Record<Exclude<RouteName, ComingScreen>, LoadScreen> = {
  // The paths are literals inside the import calls so that the bundler can find the pages at build
  // time and split them off. A path put together at run time from the route name would lose that.
  NotFound: () => import('@/pages/NotFound.vue'),
  SimpleLights: () => import('@/pages/device/SimpleLights.vue'),
  AirCondition: () => import('@/pages/device/AirCondition.vue'),
  Fans: () => import('@/pages/device/Fans.vue'),
  Curtain: () => import('@/pages/device/Curtain.vue'),
  DimmingLights: () => import('@/pages/device/DimmingLights.vue'),
  GeneralSensor: () => import('@/pages/device/GeneralSensor.vue'),
  DeviceEditor: () => import('@/pages/device/edit/DeviceEditor.vue'),
  EditDeviceName: () => import('@/pages/device/edit/EditDeviceName.vue'),
  ChangeDeviceZone: () => import('@/pages/device/edit/ChangeDeviceZone.vue'),
  DeviceVersionUpgrade: () => import('@/pages/device/upgrade/DeviceVersionUpgrade.vue'),
  ControlledLamp: () => import('@/pages/device/pavo/ControlledLamp.vue'),
  WaterValve: () => import('@/pages/device/pavo/WaterValve.vue'),
  DeviceNoPhysicalModelPavo: () => import('@/pages/device/pavo/DeviceNoPhysicalModelPavo.vue'),
  AirDetector: () => import('@/pages/device/AirDetector.vue'),
  ScanBind: () => import('@/pages/scanBind/ScanBind.vue'),
  PermissionsMemberList: () => import('@/pages/permission/PermissionsMemberList.vue'),
  MemberPermissionsDetail: () => import('@/pages/permission/MemberPermissionsDetail.vue'),
  ExperienceHome: () => import('@/pages/experience/ExperienceHome.vue'),
  ExperienceSimpleLights: () => import('@/pages/experience/device/ExperienceSimpleLights.vue'),
  ExperienceAirCondition: () => import('@/pages/experience/device/ExperienceAirCondition.vue'),
  WorkOrderList: () => import('@/pages/workorder/WorkOrderList.vue'),
  WorkOrderNewDetail: () => import('@/pages/workorder/WorkOrderNewDetail.vue'),
  AppraiseWorkOrder: () => import('@/pages/workorder/AppraiseWorkOrder.vue'),
  WorkOrderResult: () => import('@/pages/workorder/WorkOrderResult.vue'),
  CreateNewWorkOrder: () => import('@/pages/workorder/CreateNewWorkOrder.vue'),
  AirConditionSpeed2: () => import('@/pages/device/AirConditionSpeed2.vue'),
  AirConditionSpeed5: () => import('@/pages/device/AirConditionSpeed5.vue'),
  AirDetectorTarn: () => import('@/pages/device/tarn/AirDetectorTarn.vue'),
  Thermostat: () => import('@/pages/device/Thermostat.vue'),
  WindTurbine: () => import('@/pages/device/WindTurbine.vue'),
  FloorHeat: () => import('@/pages/device/FloorHeat.vue'),
  FreshAir: () => import('@/pages/device/FreshAir.vue'),
  // The one entry whose key and file name differ. The key has to be the route name, which the type
  // checks, while the file may be called anything.
  Neighborhood: () => import('@/pages/neighborhood/NeighborhoodList.vue'),
  NeighborhoodType: () => import('@/pages/neighborhood/NeighborhoodType.vue'),
  NeighborhoodTheme: () => import('@/pages/neighborhood/NeighborhoodTheme.vue'),
  NeighborhoodGroupDetail: () => import('@/pages/neighborhood/NeighborhoodGroupDetail.vue'),
  MyTopic: () => import('@/pages/neighborhood/MyTopic.vue'),
}
