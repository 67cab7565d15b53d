/** A message of more letters is read piece by piece, as terms and conditions are. */
const LONGEST_SPOKEN = 400;

/**
 * The name of a message's dialog: what screen readers say when it opens. The Tab key finds only buttons there, so all that
 * the message says is part of it. Takes HTML fragments.
 */
export function spokenName(title = '', ...message: (string | undefined)[]): string {
  const [name, news] = [title, message.join(' ')].map(textOf);
  if (!name || !news) return name || news;
  return news.length > LONGEST_SPOKEN ? name : `${name}${/[.!?…:]$/.test(name) ? '' : '.'} ${news}`;
}

function textOf(html: string): string {
  const { body } = new DOMParser().parseFromString(html.replace(/<[a-z/][^>]*>/gi, ' '), 'text/html');
  return body.textContent
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/ (?=[.,:;!?)])/g, '');
}
