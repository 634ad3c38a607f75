/*
 * Checks the letter under which a city is filed, and then the grouped list built from those
 * letters. The names are compared by real pinyin collation, so the results depend on the Chinese
 * locale data of the runtime.
 */
import { describe, expect, it } from 'vitest'
import { cityIndex, indexLetter } from './city-index'

describe('the letter of a city', () => {
  it.each([
    ['A', '阿克苏市 鞍山市 安庆市'],
    ['B', '北京市 亳州市 蚌埠市'],
    ['C', '重庆市 长沙市 长春市 成都市 郴州市'],
    ['D', '大连市 儋州市'],
    ['E', '鄂尔多斯市 恩施'],
    ['F', '福州市'],
    ['G', '广州市'],
    ['H', '杭州市 呼和浩特市'],
    ['J', '济南市 嘉兴市'],
    ['K', '昆明市'],
    ['L', '洛阳市 泸州市 六安市 漯河市'],
    ['M', '绵阳市'],
    ['N', '南京市'],
    ['P', '濮阳市'],
    ['Q', '青岛市 衢州市'],
    ['R', '日照市'],
    ['S', '上海市 深圳市 沈阳市'],
    ['T', '天津市 台州市'],
    ['W', '武汉市'],
    ['X', '厦门市 西安市'],
    ['Y', '银川市'],
    ['Z', '郑州市 遵义市'],
    ['#', '101街区 (新区) あさひ'],
    ['I', 'Istanbul ibiza'],
  ])('%s: %s', (letter, names) => {
    // Each name is paired with its letter, so a failure shows which city went astray.
    expect(names.split(' ').map((name) => [name, indexLetter(name)])).toEqual(
      names.split(' ').map((name) => [name, letter]),
    )
  })
})

// Empty letters yield no group. 深圳市 stays before 上海市 because it was given first; the undefined
// name is dropped, while the empty one is filed under #.
it('files cities by letter in their own order, those without a letter first', () => {
  const cities = ['深圳市', '北京市', '3号城', undefined, '上海市', ''].map((name) => ({ name }))
  expect(cityIndex(cities).map(({ letter, cities }) => [letter, ...cities.map(({ name }) => name)])).toEqual([
    ['#', '3号城', ''],
    ['B', '北京市'],
    ['S', '深圳市', '上海市'],
  ])
})
