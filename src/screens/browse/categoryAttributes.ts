/** How analytics events name a category. */
export const categoryAttributes = (id: string, title = '') => ({
  'Category ID': [id],
  'Category Name': [title],
});
