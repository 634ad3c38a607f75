export default () => ({
  permissions_member_type_1: '家庭成员',
  permissions_member_type_2: '租客',
  permissions_member_type_0: '业主',
  permissions_member_title: '权限管理',
  permissions_member_detail_title: '成员详情',
  permissions_member_detail_zone_title: '区域选择',
  permissions_remove_member: '移除成员',
  permissions_remove_member_confirm_tip_head: '是否将',
  permissions_remove_member_confirm_tip_tail: '移除',
  empty_permissions_tip: '暂无成员',
  bulletin_title: '社区公告',
}) as const
