/** Texts of the tables break lines with markup; text from elsewhere may stand between them and stays text. */
export const textLines = (text = '') => text.replace(/\s*<br\s*\/?>\s*/gi, '\n')
