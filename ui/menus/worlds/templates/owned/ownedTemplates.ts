/*
 * Filters, searches and sorts the player's own templates with plain functions that return new
 * arrays. findTemplates joins the three steps, and filterTemplates can also be used by itself.
 */
import type { OwnedWorldTemplate } from '#runtime/catalogue/templatesAndPacks';

type Templates = readonly OwnedWorldTemplate[];

export enum OwnedTemplateFilter {
  SHOW_ALL = 1,
  /** Bought. */
  MARKETPLACE = 2,
  /** Bought, and on the device. */
  DOWNLOADED = 3,
  IMPORTED = 4,
}

export enum OwnedTemplateSort {
  NAME_AZ = 1,
  NAME_ZA = 2,
}

type Test = (data: OwnedWorldTemplate['ownedWorldTemplateData']) => boolean;

/**
 * The Record type has the compiler ask for a test whenever a filter is added. A premium template
 * that isn't installed passes MARKETPLACE but not DOWNLOADED.
 */
const tests: Readonly<Record<OwnedTemplateFilter, Test>> = {
  [OwnedTemplateFilter.SHOW_ALL]: () => true,
  [OwnedTemplateFilter.MARKETPLACE]: ({ isPremium }) => isPremium,
  [OwnedTemplateFilter.DOWNLOADED]: ({ isPremium, isInstalled }) => isPremium && isInstalled,
  [OwnedTemplateFilter.IMPORTED]: ({ isPremium }) => !isPremium,
};

export const filterTemplates = (templates: Templates, filter: OwnedTemplateFilter): OwnedWorldTemplate[] =>
  templates.filter(({ ownedWorldTemplateData }) => tests[filter](ownedWorldTemplateData));

const nameOf = ({ ownedWorldTemplateData }: OwnedWorldTemplate) => ownedWorldTemplateData.name;

/** The others would have to be bought again. */
export const unlockedTemplates = (templates: Templates): Templates =>
  templates.filter(({ ownedWorldTemplateData }) => !ownedWorldTemplateData.isLocked);

/** Those that pass the filter and have the term in their name, in capitals or not. */
export function findTemplates(
  templates: Templates,
  filter: OwnedTemplateFilter,
  sort: OwnedTemplateSort,
  term: string,
): Templates {
  // Whatever isn't NAME_AZ sorts from Z to A, so a further kind of sort needs a case of its own.
  const direction = sort === OwnedTemplateSort.NAME_AZ ? 1 : -1;
  const wanted = term.toLowerCase();
  // sort works in place, but on the array that filter has just made, so the caller's list keeps
  // its order. An empty term is part of every name and lets all templates through.
  return filterTemplates(templates, filter)
    .filter((template) => nameOf(template).toLowerCase().includes(wanted))
    .sort((a, b) => direction * nameOf(a).localeCompare(nameOf(b)));
}
