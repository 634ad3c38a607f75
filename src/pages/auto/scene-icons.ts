/*
 * Turns the number of a scene's picture into an icon component, by its place in a fixed list. The
 * order of the list is therefore part of the data's meaning: new icons belong at the end.
 */
import type { Component } from 'vue'
import IconBook from '~icons/ph/book-open-duotone'
import IconCoffee from '~icons/ph/coffee-duotone'
import IconDoor from '~icons/ph/door-open-duotone'
import IconFilm from '~icons/ph/film-slate-duotone'
import IconHouse from '~icons/ph/house-line-duotone'
import IconMeal from '~icons/ph/fork-knife-duotone'
import IconMoon from '~icons/ph/moon-stars-duotone'
import IconMusic from '~icons/ph/music-notes-duotone'
import IconParty from '~icons/ph/confetti-duotone'
import IconSunrise from '~icons/ph/sun-horizon-duotone'

/** A scene names its picture by number, counted from 1. */
const icons: Component[] = [
  IconHouse,
  IconDoor,
  IconFilm,
  IconMoon,
  IconSunrise,
  IconMeal,
  IconBook,
  IconParty,
  IconMusic,
  IconCoffee,
]

/**
 * Number 1 gives index 0; 0, 11 or any other number outside the list falls back to the house.
 */
export const sceneIcon = (number: number) => icons[number - 1] ?? icons[0]
