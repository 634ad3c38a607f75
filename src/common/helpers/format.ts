/** The names between braces in a text whose literal type is known. */
export type PlaceholderOf<Text extends string> =
  Text extends `${string}{${infer Name}}${infer Rest}` ? Name | PlaceholderOf<Rest> : never

type Value = string | number

export type ArgsOf<Text extends string> =
  string extends Text
    ? Readonly<Record<string, Value>> | readonly Value[]
    : Readonly<Record<PlaceholderOf<Text>, Value>>

/** Fills "{name}" with the member of that name; braces in what is filled in stay as they are. */
export const format = <Text extends string>(text: Text, args: ArgsOf<Text>): string =>
  text.replace(/\{(\w+)\}/g, (_, name: string) =>
    String((args as Record<string, Value | undefined>)[name] ?? ''))
