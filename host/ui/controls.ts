/** One control beside the page: a choice, a switch or a button. */
export type Control =
  | { label: string; options: Readonly<Record<string, () => void>> }
  | { label: string; toggle: (on: boolean) => void; on?: boolean }
  | { label: string; click: () => void };

function element<K extends keyof HTMLElementTagNameMap>(
  name: K,
  properties: Partial<HTMLElementTagNameMap[K]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const made = Object.assign(document.createElement(name), properties);
  made.append(...children);
  return made;
}

function draw(control: Control): Node {
  if ('click' in control) return element('button', { onclick: control.click }, control.label);
  if ('toggle' in control) {
    const box = element('input', { type: 'checkbox', checked: control.on ?? false });
    box.onchange = () => control.toggle(box.checked);
    return element('label', {}, control.label, box);
  }
  const choice = element('select', {}, ...Object.keys(control.options).map((name) => new Option(name)));
  choice.onchange = () => control.options[choice.value]?.();
  return element('label', {}, control.label, choice);
}

export const controlGroup = (title: string, controls: readonly Control[], open = true): Node =>
  element('details', { open }, element('summary', {}, title), ...controls.map(draw));
