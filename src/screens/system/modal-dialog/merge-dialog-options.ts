/*
 * Combines three sources of dialog options into one object, with a shared rule for the listed
 * options and separate rules for `dismissable` and `showCloseButton`.
 */
import type { DialogOptions } from '@/core/routes';

/**
 * An option that is neither listed here nor handled by name below is missing from the result.
 */
const optionsWithFallback = [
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
 * Merges the dialog options. Props override route parameters, and route parameters override the preset. Empty
 * route parameters are ignored.
 */
export function mergeDialogOptions(
  props: DialogOptions,
  params: DialogOptions,
  preset: DialogOptions,
): DialogOptions {
  // The default applies only if the prop is undefined, so a prop of false wins over everything
  // else.
  const { dismissable = params.dismissable === undefined || params.dismissable || preset.dismissable } =
    props;
  const { showCloseButton = params.showCloseButton ?? false } = props;
  const otherOptions = optionsWithFallback.map((name) => {
    const { [name]: value = params[name] || preset[name] } = props;
    return [name, value];
  });
  return { ...Object.fromEntries(otherOptions), dismissable, showCloseButton };
}
