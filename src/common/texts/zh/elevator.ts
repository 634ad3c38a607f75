export default () => ({
  elevator_call: '一键呼梯',
  elevator_call_60s: '60秒内只能呼叫一次，请稍候',
  elevator_call_fail: '呼梯失败，请稍后再试',
  elevator_call_offline: '电梯已离线，暂时无法呼梯',
  elevator_call_offline2: '获取电梯状态失败，请稍后再试',
  elevator_call_select_elevator: '请选择电梯',
  elevator_call_success: '呼梯成功，请稍候',
  elevator_call_target_floor: '目标楼层：',
  elevator_call_unSupported: '该电梯不支持手机呼梯',
  elevator_call_use_instruction: '点击上行或下行按钮呼叫电梯',
}) as const
