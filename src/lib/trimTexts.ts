import { mapValues } from 'es-toolkit/object/mapValues';

/** For a form that is checked or sent: keyboards add a blank to a suggestion that is picked. */
export const trimTexts = <Form extends Record<string, string>>(form: Form): Form =>
  mapValues(form, (text: string) => text.trim()) as Form;
