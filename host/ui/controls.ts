/** One control beside the page: a choice, a switch or a button. */
export type Control =
  | { label: string; options: Readonly<Record<string, () => void>> }
  | { label: string; toggle: (on: boolean) => void; on?: boolean }
  | { label: string; click: () => void };

export function element<K extends keyof HTMLElementTagNameMap>(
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

export const controlGroup = (title: string, controls: readonly (Control | Node)[], open = true): Node =>
  element(
    'details',
    { open },
    element('summary', {}, title),
    ...controls.map((control) => (control instanceof Node ? control : draw(control))),
  );

/**
 * Sets the control with this label as a player would: `Device=Phone`, or just `Read aloud` for a switch. Gives the
 * choices that there are when it knows no such control, or no such choice.
 */
export function setControl(place: HTMLElement, setting: string): string | undefined {
  const [name = '', choice = ''] = setting.split('=');
  const labels = new Map(
    [...place.querySelectorAll('label')].map((label) => [label.firstChild?.textContent, label]),
  );
  const control = labels.get(name)?.querySelector<HTMLInputElement | HTMLSelectElement>('input, select');
  if (!control) return `There is no control “${name}”, but: ${[...labels.keys()].join(', ')}`;
  if (control instanceof HTMLSelectElement) {
    const options = [...control.options];
    const option = options.find(({ text }) => text === choice);
    if (!option) return `“${name}” offers no “${choice}”, but: ${options.map(({ text }) => text).join(', ')}`;
    option.selected = true;
  } else control.checked = !control.checked;
  control.dispatchEvent(new Event('change'));
  return undefined;
}
