/** Keeps only the digits of a text field. */
export function checkOnlyNumbers(event: Event): string {
  const input = event.target as HTMLInputElement;
  input.value = input.value.replace(/\D/g, '');
  return input.value;
}
