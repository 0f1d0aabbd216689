import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { useAppSelector } from '@/core/store';
import { RegisterController } from './RegisterController';

export function RegisterContainer() {
  const { attemptedPathAndParams, ...initialValues } = useSignInParams<'Register'>();
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  const stores = useAppSelector((state) => state.stores.stores);
  return (
    <RegisterController
      attemptedPathAndParams={attemptedPathAndParams}
      initialValues={initialValues}
      metaDefinitions={metaDefinitions}
      stores={stores}
    />
  );
}
