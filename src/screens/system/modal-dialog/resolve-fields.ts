import type { DialogOptions } from '@/core/routes';

const fieldsWithFallback = [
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
] as const satisfies (keyof DialogOptions)[];

/**
 * Takes each field from the component's props, the route parameters or the preset, in this order. Skips empty
 * parameters.
 */
export function resolveFields(
  props: DialogOptions,
  params: DialogOptions,
  preset: DialogOptions,
): DialogOptions {
  const { dismissable = params.dismissable === undefined || params.dismissable || preset.dismissable } =
    props;
  const { showCloseButton = params.showCloseButton ?? false } = props;
  const otherFields = fieldsWithFallback.map((name) => {
    const { [name]: value = params[name] || preset[name] } = props;
    return [name, value];
  });
  return { ...Object.fromEntries(otherFields), dismissable, showCloseButton };
}
