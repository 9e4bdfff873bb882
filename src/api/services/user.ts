import {
  AddUserAddressDocument,
  type AddUserAddressMutationVariables,
  AddressesDocument,
  CheckUserV2Document,
  DeleteUserAddressDocument,
  EditUserAddressDocument,
  type EditUserAddressMutationVariables,
  DisableAccountDocument,
  GetKustomerTokenDocument,
  UpdateSurveyProgressDocument,
  UpdateUserBirthdateDocument,
  UpdateUserDocument,
} from '../operations.generated';
import { runMutation, runQuery, sentWith } from './run';

export async function fetchUser(token?: string) {
  const { data } = await runQuery(CheckUserV2Document, {}, sentWith(token));
  return data?.checkUserV2;
}

export async function fetchUserAddresses() {
  const { data } = await runQuery(AddressesDocument, {});
  return data?.getUserAddresses;
}

export async function addUserAddress(variables: AddUserAddressMutationVariables) {
  const { data } = await runMutation(AddUserAddressDocument, variables);
  return data?.addUserAddress?.address;
}

/** Not sent, nor repeated after a broken connection, once `isOutdated` says that it no longer counts. */
export async function editUserAddress(
  variables: EditUserAddressMutationVariables,
  isOutdated?: () => boolean,
) {
  const { data } = await runMutation(EditUserAddressDocument, variables, {
    context: { isOutdated },
  });
  return data?.editUserAddress?.address;
}

export async function deleteUserAddress(addressId: string) {
  const { data } = await runMutation(DeleteUserAddressDocument, { addressId });
  return data?.deleteUserAddress?.status;
}

export const mutateUpdateUserBirthdate = (birthdate: string) =>
  runMutation(UpdateUserBirthdateDocument, { birthdate });

export const mutateUpdateUser = (birthdate?: string, first_name?: string, last_name?: string) =>
  runMutation(UpdateUserDocument, { payload: { birthdate, first_name, last_name } });

/** Resolves to the account's status, which says whether the server has deleted it. */
export async function mutateDisableAccount() {
  const { data } = await runMutation(DisableAccountDocument, {});
  return data?.disableAccount?.status;
}

/** Resolves to the survey with all answers so far. */
export async function mutateUpdateSurveyProgress(id: string, answer: string, question: string) {
  const input = { id, answers: [{ id: answer, question }] };
  const { data } = await runMutation(UpdateSurveyProgressDocument, { input });
  return data?.updateSurveyProgress;
}

/** With this token the support chat knows the customer. */
export async function fetchKustomerToken() {
  const { data } = await runQuery(GetKustomerTokenDocument, {});
  return data?.getKustomerToken?.token;
}
