type Placeable = string | number | null | undefined;

/**
 * Puts values into a template: those of a list in place of "{0}", "{1}" and so on, one after the other, or a
 * single value in place of "{#}". A placeholder without a value stays.
 */
export function fillTextPlaceholders(template: string, values: Placeable | readonly Placeable[]): string {
  if (!isList(values)) return fill(template, "{#}", values);
  return values.reduce<string>((filled, value, index) => fill(filled, `{${index}}`, value), template);
}

function fill(template: string, placeholder: string, value: Placeable): string {
  return template.replaceAll(placeholder, () => String(value ?? null));
}

function isList(values: Placeable | readonly Placeable[]): values is readonly Placeable[] {
  return Array.isArray(values);
}
