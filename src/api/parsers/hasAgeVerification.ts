interface ProductsToVerify {
  products?: readonly ({ age_verification_required?: string | null } | null)[] | null;
}

/** Whether a product is for adults only: every mark but "No" says so. */
export const hasAgeVerification = (answer?: ProductsToVerify | null): boolean =>
  answer?.products?.some((product) => {
    const mark = product?.age_verification_required;
    return Boolean(mark) && mark !== 'No';
  }) ?? false;
