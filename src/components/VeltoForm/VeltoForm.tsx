/*
 * Builds a form from a list of records and keeps its values and errors in one place. A typed text
 * goes from FormField through the handlers to `take`, which masks and cuts it, and on to `store`,
 * which saves it and drops the field's error. Errors come from two sides: a field that is left is
 * judged alone after a short delay, and a submit judges all the registered keys. Only a submit
 * without errors closes the keyboard and hands the values over. Inputs and positions sit in refs,
 * since a change there needs no new draw.
 */
import { Fragment, memo, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { NavigationService } from '@/navigation/NavigationService';
import { Device } from '@/services/Device';
import { typeIntoFull } from '@/texts/format';
import { FileMultiPicker } from '../FileMultiPicker';
import { useChange, useHandler } from '../hooks';
import { IButtonType, VeltoButton } from '../VeltoButton';
import { type FieldHandlers, FormField } from './FormField';
import {
  type FormValues,
  getCheckboxKey,
  getDeclaredValues,
  hasGaps,
  isMissing,
  isTicked,
  isValid,
  registerRules,
} from './formState';
import { EInputAdditionalType, type FormValue, type VeltoFormField, type VeltoFormProps } from './types';

/** An error line moves what stands below: the press that took the focus away must still hit its target. */
const BLUR_DELAY = 150;
/** The keyboard has risen by then. */
const SCROLL_DELAY = 300;

/** What the fields hold, and which of them are wrong. */
function useFormValues<Values>(props: VeltoFormProps<Values>) {
  const { list, initialValues, isDisabled = false, getActiveData } = props;
  const [rules] = useState(() => registerRules(list));
  const [values, setValues] = useState<FormValues>({ ...initialValues });
  const [errors, setErrors] = useState<readonly string[]>([]);

  const report = useHandler((current: FormValues) => getActiveData?.(current as Values));
  useEffect(() => report(values), [values, report]);

  useChange(isDisabled, () => setErrors([]));
  useEffect(() => {
    if (!isDisabled) return;
    const declared = getDeclaredValues(list);
    // The same object back means no new draw. An owner that builds its list anew at each draw, say
    // upon `getActiveData`, would otherwise set off this effect without end.
    setValues((before) =>
      Object.keys(declared).every((id) => declared[id] === before[id]) ? before : { ...before, ...declared },
    );
  }, [isDisabled, list]);

  const store = useHandler((id: string, value: FormValue) => {
    setErrors((before) => (before.includes(id) ? before.filter((key) => key !== id) : before));
    setValues((before) => ({ ...before, [id]: value }));
  });
  const take = useHandler(({ id, getPattern, maxLength = Infinity }: VeltoFormField, text: string) => {
    const before = String(values[id] ?? '');
    const typed = before.length === maxLength ? typeIntoFull(before, text) : text;
    // The mask comes before the cut: with room for 6, '190 000' becomes '190000', while cutting
    // first would leave '190 00' and then '19000'. An unchanged text stores nothing and so keeps
    // the field's error.
    if (typed !== before) store(id, (getPattern?.(typed, before) ?? typed).slice(0, maxLength));
  });
  const validate = useHandler((id: string) => {
    const isWrong = !isValid(rules[id] ?? {}, values[id]);
    // Only adds; `store` takes the error away when the value changes.
    setErrors((before) => (isWrong && !before.includes(id) ? [...before, id] : before));
    // Blanks would hide what the field asks for.
    if (values[id] && isMissing(values[id])) setValues((before) => ({ ...before, [id]: '' }));
  });

  return { rules, values, errors, setErrors, store, take, validate };
}

function Form<Values>(props: VeltoFormProps<Values>) {
  const { list, isLoading = false, isDisabled = false, defaultEmptySubmit, separatorHeight = 8 } = props;
  const { rules, values, errors, setErrors, store, take, validate } = useFormValues(props);
  const inputs = useRef<Record<string, TextInput | null>>({});
  const positions = useRef<Record<string, number>>({});

  const submit = () => {
    // The return key submits too, and no loading switches it off.
    if (isLoading) return;
    // Goes through the keys in the order of the first list, so that `wrong[0]` is the topmost
    // wrong field; only ids that are whole numbers would come before the others.
    const wrong = Object.keys(rules).filter((key) => !isValid(rules[key] ?? {}, values[key]));
    setErrors(wrong);
    // The first wrong field may be out of sight.
    if (wrong.length) return inputs.current[wrong[0]]?.focus();
    Keyboard.dismiss();
    props.onSuccess?.(values as Values);
  };
  const pressReturn = useHandler((id: string) => {
    // From the first field the search starts at the second; an unticked optional one has no input
    // and is passed over. With no input left the key submits.
    const following = list.slice(list.findIndex((field) => field.id === id) + 1);
    // What is chosen or only read holds no caret.
    const next = following.find((field) => !field.disabled && inputs.current[field.id]);
    if (next) inputs.current[next.id]?.focus();
    else submit();
  });
  // The tick lives among the values under a key of its own, as '1' or '0', and is handed over with
  // them. The text typed before stays when the box is unticked.
  const tick = useHandler((id: string) => store(getCheckboxKey(id), isTicked(values, id) ? '0' : '1'));

  // The object must stay the same between draws, or each key press would redraw all the memoised
  // fields.
  const handlers = useMemo<FieldHandlers>(
    () => ({
      change: (field, typed) => {
        const text = typed || (field.value ?? '');
        take(field, text);
        field.onChangeText?.(text);
      },
      choose: ({ id, navigateTo }) => {
        // The choice comes back later through this function, which remembers the field's id.
        const onSelect = (chosen: FormValue) => store(id, chosen);
        if (navigateTo) NavigationService.navigate(navigateTo, { onSelect });
      },
      tick,
      focus: ({ id, offset = 0 }) => {
        if (!Device.isIOS) return;
        // The position is read when the timer fires, so a layout that changed meanwhile counts.
        const scroll = () =>
          props.scrollViewRef?.current?.scrollTo({
            y: (positions.current[id] ?? 0) + offset,
            animated: true,
          });
        setTimeout(scroll, SCROLL_DELAY);
      },
      blur: (id) => setTimeout(() => validate(id), BLUR_DELAY),
      pressReturn,
      setInput: (id, input) => {
        inputs.current[id] = input;
      },
      place: (id, { y, height }) => {
        // The target lies one field height above the field: y 200 and height 60 give 140, and an
        // offset of 20 makes it 160.
        positions.current[id] = y - height;
      },
    }),
    [props.scrollViewRef, store, take, tick, validate, pressReturn],
  );

  // Hints don't count, so a single plain field with a hint beside it still gets the caret.
  const isLoneField = list.filter(({ type }) => type !== EInputAdditionalType.inputHint).length === 1;

  return (
    <>
      <View style={styles.form}>
        {list.map((field, index) => {
          const { id, type } = field;
          if (type === EInputAdditionalType.inputHint) return <Fragment key={id}>{field.text}</Fragment>;
          if (type === EInputAdditionalType.files) {
            return (
              <FileMultiPicker key={id} title={field.title ?? ''} setFiles={(files) => store(id, files)} />
            );
          }
          const isLast = index === list.length - 1;
          const isWrong = !isDisabled && errors.includes(id);
          // An error text takes the place of the gap below its field.
          return (
            <Fragment key={id}>
              <FormField
                field={field}
                value={values[id]}
                isTicked={isTicked(values, id)}
                isWrong={isWrong}
                isLast={isLast}
                isOnly={!type && isLoneField}
                isDisabled={isDisabled}
                handlers={handlers}
              />
              {!isLast && !(isWrong && field.errorText) && <View style={{ height: separatorHeight }} />}
            </Fragment>
          );
        })}
      </View>
      <VeltoButton
        type={IButtonType.main}
        title={props.submitTitle}
        style={props.submitStyle}
        isLoading={isLoading}
        disabled={
          isLoading ||
          (!isDisabled && errors.length > 0) ||
          Boolean(defaultEmptySubmit && hasGaps(Object.keys(rules), values))
        }
        onPress={submit}
      />
    </>
  );
}

/** A whole form from a list of records: it keeps the values, judges them and hands them over. */
export const VeltoForm = memo(Form) as typeof Form;

const styles = StyleSheet.create({ form: { alignItems: 'flex-start', paddingVertical: 24 } });
