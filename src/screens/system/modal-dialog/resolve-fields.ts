import type { DialogFields } from '@/core/routes';

const fallingThrough = [
  'title',
  'banner',
  'html',
  'text',
  'renderContent',
  'buttons',
  'position',
  'onRequestClose',
  'onModalShow',
  'htmlTagsStylesOverride',
  'htmlContainerStylesOverride',
  'headerStylesOverride',
  'headerTextStylesOverride',
] as const satisfies (keyof DialogFields)[];

/**
 * Each field comes from the component's properties, else the route parameters, else the preset. An empty
 * parameter counts as absent.
 */
export function resolveFields(
  given: DialogFields,
  params: DialogFields,
  readyMade: DialogFields,
): DialogFields {
  const { dismissable = params.dismissable === undefined || params.dismissable || readyMade.dismissable } =
    given;
  const { showCloseButton = params.showCloseButton ?? false } = given;
  const others = fallingThrough.map((name) => {
    const { [name]: value = params[name] || readyMade[name] } = given;
    return [name, value];
  });
  return { ...Object.fromEntries(others), dismissable, showCloseButton };
}
