import type {
  CategorySchedulesData,
  EditorialContainer,
  EditorialGroupsData,
} from './editorialRecords';

/** Adds the rows of each category. */
export function convertToCategorySchedulesData(data: EditorialGroupsData): CategorySchedulesData {
  const categoryContainers: Record<string, EditorialContainer[]> = {};
  for (const container of data.containers) {
    if (container.categoryId) (categoryContainers[container.categoryId] ??= []).push(container);
  }
  return { ...data, categoryContainers };
}
