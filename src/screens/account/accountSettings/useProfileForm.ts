import { useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { mutateUpdateUser } from '@/api/services/user';
import { hasErrors } from '@/lib/formErrors';
import { trimTexts } from '@/lib/trimTexts';
import { formatBirthDate, toDayFirst } from '@/lib/validators/dates';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { selectUser } from '@/state/user/userSelectors';
import { type UserState, updateUserState } from '@/state/user/userSlice';
import { useRequest } from '@/state/useRequest';
import {
  EDITABLE_FIELDS,
  type EditableField,
  type ProfileValues,
  profileErrors,
} from './profileErrors';

const NOT_EDITING = { firstName: false, lastName: false, birthdate: false };

const EDIT_EVENTS = {
  firstName: 'trackEditFirstNameClicked',
  lastName: 'trackEditLastNameClicked',
  birthdate: 'trackEditBirthdateClicked',
} as const;

const valuesOf = ({ firstName = '', lastName = '', birthdate = '' }: UserState): ProfileValues => ({
  firstName,
  lastName,
  birthdate: toDayFirst(birthdate),
});

const saveProfile = createCustomerThunk(
  'user/saveProfile',
  async ({ birthdate, firstName, lastName }: ProfileValues, { dispatch }) => {
    const { data } = await mutateUpdateUser(birthdate, firstName, lastName);
    const saved = data?.updateUser;
    if (!saved) throw new Error('The server has not saved the profile');
    dispatch(
      updateUserState({
        birthdate: saved.birthdate ?? undefined,
        firstName: saved.first_name ?? undefined,
        lastName: saved.last_name ?? undefined,
      }),
    );
    AnalyticsService.trackSaveUserInfo();
  },
);

/** The editable part of the profile, copied from the store once. */
export function useProfileForm() {
  const dispatch = useAppDispatch();
  const stored = valuesOf(useAppSelector(selectUser));
  const [values, setValues] = useState(stored);
  const [editing, setEditing] = useState(NOT_EDITING);
  const [result, setResult] = useState<'saved' | 'failed'>();
  const finish = (outcome: 'saved' | 'failed') => {
    setEditing(NOT_EDITING);
    setResult(outcome);
  };
  const entered = trimTexts(values);
  const [send, isSaving] = useRequest(() => dispatch(saveProfile(entered)).unwrap(), {
    onDone: () => finish('saved'),
    onError: () => finish('failed'),
  });
  const errors = profileErrors(entered);
  const isChanged = EDITABLE_FIELDS.some((field) => entered[field] !== stored[field]);

  const change = (field: EditableField, text: string) =>
    setValues((shown) => ({
      ...shown,
      [field]: field === 'birthdate' ? formatBirthDate(shown.birthdate, text) : text,
    }));
  const toggleEditing = (field: EditableField) => {
    setEditing({ ...editing, [field]: !editing[field] });
    AnalyticsService[EDIT_EVENTS[field]]();
  };
  const save = () => {
    setResult(undefined);
    Keyboard.dismiss();
    send();
  };

  return {
    values,
    errors,
    editing,
    result,
    isSaving,
    canSave: isChanged && entered.birthdate !== '' && !hasErrors(errors) && !isSaving,
    change,
    toggleEditing,
    save,
    dismissResult: () => setResult(undefined),
  };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
