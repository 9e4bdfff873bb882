import { useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { mutateUpdateUser } from '@/api/services/user';
import { formatBirthDate, isValidBirthDate } from '@/checkout/validators/dates';
import { useStableCallback } from '@/lib/useStableCallback';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { selectUser } from '@/state/user/userSelectors';
import { type UserState, updateUserState } from '@/state/user/userSlice';

export const EDITABLE_FIELDS = ['firstName', 'lastName', 'birthdate'] as const;
export type EditableField = (typeof EDITABLE_FIELDS)[number];
type Values = Record<EditableField, string>;

const NOT_EDITING = { firstName: false, lastName: false, birthdate: false };

const EDIT_EVENTS = {
  firstName: 'trackEditFirstNameClicked',
  lastName: 'trackEditLastNameClicked',
  birthdate: 'trackEditBirthdateClicked',
} as const;

const valuesOf = ({ firstName = '', lastName = '', birthdate = '' }: UserState): Values => ({
  firstName,
  lastName,
  // The server may write the year first; the form checks and sends DD/MM/YYYY.
  birthdate: birthdate.replace(/^(\d{4})-(\d{2})-(\d{2}).*/, '$3/$2/$1'),
});

const areValid = ({ firstName, lastName, birthdate }: Values) =>
  firstName !== '' && lastName !== '' && isValidBirthDate(birthdate);

/** Resolves to whether the server has saved the values. */
const saveProfile =
  ({ birthdate, firstName, lastName }: Values): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const response = await mutateUpdateUser(birthdate, firstName, lastName).catch(() => undefined);
    const saved = response?.data?.updateUser;
    if (!saved) return false;
    dispatch(
      updateUserState({
        birthdate: saved.birthdate ?? undefined,
        firstName: saved.first_name ?? undefined,
        lastName: saved.last_name ?? undefined,
      }),
    );
    AnalyticsService.trackSaveUserInfo();
    return true;
  };

/** The editable part of the profile, copied from the store once. */
export function useProfileForm() {
  const dispatch = useAppDispatch();
  const stored = valuesOf(useAppSelector(selectUser));
  const [values, setValues] = useState(stored);
  const [editing, setEditing] = useState(NOT_EDITING);
  const [status, setStatus] = useState<'idle' | 'saving' | 'saved' | 'failed'>('idle');
  const isChanged = EDITABLE_FIELDS.some((field) => values[field] !== stored[field]);

  const change = (field: EditableField, text: string) =>
    setValues((shown) => ({
      ...shown,
      [field]: field === 'birthdate' ? formatBirthDate(shown.birthdate, text) : text,
    }));
  const toggleEditing = (field: EditableField) => {
    setEditing({ ...editing, [field]: !editing[field] });
    AnalyticsService[EDIT_EVENTS[field]]();
  };
  const save = async () => {
    setStatus('saving');
    Keyboard.dismiss();
    const isSaved = await dispatch(saveProfile(values));
    setEditing(NOT_EDITING);
    setStatus(isSaved ? 'saved' : 'failed');
  };

  return {
    values,
    editing,
    status,
    canSave: isChanged && areValid(values) && status !== 'saving',
    change,
    toggleEditing,
    save,
    dismissResult: useStableCallback(() => setStatus('idle')),
  };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
