/** What is wrong with a field: {0} is its name, {1} and {2} are the rule's parameters, {*} all of them. */
export const zh_CN = {
  required: '{0}不能为空',
  between: '{0}必须在{1}~{2}之间',
  confirmed: '{0}必须与{1}相匹配',
  max: '{0}最大长度不能超过{1}',
  min: '{0}最小长度不能小于{1}',
  digits: '{0}必须为数字，且长度必须等于{1}',
  min_value: '{0}数值不能小于{1}',
  max_value: '{0}数值不能大于{1}',
  not_in: '{0}不能为{*}',
  mobile: '{0}格式不正确',
  numeric: '{0}必须为数字',
  car_number: '车牌号格式不对',
  identifier: '{0}长度必须等于{1}',
}

const zh_TW: typeof zh_CN = {
  required: '{0}不能為空',
  between: '{0}必須在{1}~{2}之間',
  confirmed: '{0}必須與{1}相匹配',
  max: '{0}最大長度不能超過{1}',
  min: '{0}最小長度不能小於{1}',
  digits: '{0}必須為數字，且長度必須等於{1}',
  min_value: '{0}數值不能小於{1}',
  max_value: '{0}數值不能大於{1}',
  not_in: '{0}不能為{*}',
  mobile: '{0}格式不正確',
  numeric: '{0}必須為數字',
  car_number: '車牌號格式不對',
  identifier: '{0}長度必須等於{1}',
}

const en: Omit<typeof zh_CN, 'identifier'> = {
  required: '{0} cannot be empty',
  between: '{0} must be between{1}~{2}',
  confirmed: '{0} must match {1}',
  max: 'The maximum length of {0} cannot exceed {1}',
  min: 'The minimum length of {0} cannot be less than {1}',
  digits: '{0} must be a number, and the length must be equal to {1}',
  min_value: 'The value of {0} cannot be less than {1}',
  max_value: 'The value of {0} cannot be greater than {1}',
  not_in: '{0}cannot be{*}',
  mobile: '{0} is not in the correct format',
  numeric: '{0} must be a number',
  car_number: 'The license plate number format is incorrect',
}

export const dictionary = { zh_CN, zh_TW, en }
