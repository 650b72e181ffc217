import { baslat } from '#product/app/baslat.tsx'
import { standinAdapter } from './adapter.ts'

baslat({ httpAdapter: standinAdapter })
