import data from '@mdn/browser-compat-data' with { type: 'json' };
import type { Identifier } from '@mdn/browser-compat-data';
import type { BrowserContext } from 'playwright-core';

export interface OlderBrowser {
  name: 'chrome' | 'firefox' | 'safari';
  version: number;
}

/** Removes all functions and properties from the context's pages that this browser doesn't have. */
export async function useOlderBrowser(context: BrowserContext, browser: OlderBrowser): Promise<void> {
  const owners = Object.entries({ ...data.javascript.builtins, ...data.api } as Record<string, Identifier>);
  const missing = owners.flatMap(([owner, members]) => {
    if (isMissing(members, browser)) return [[owner]];
    const names = Object.keys(members).filter(name => isMissing(members[name] as Identifier, browser));
    return names.map(name => [owner, name.replace(/_static$/, '')]);
  });
  await context.addInitScript(remove, missing);
}

function isMissing(feature: Identifier, { name, version }: OlderBrowser): boolean {
  const support = feature.__compat?.support[name];
  const statements = Array.isArray(support) ? support : support ? [support] : [];
  if (statements.length === 0) return false;
  return !statements.some(({ version_added: added, flags }) => !flags && typeof added === 'string' && parseFloat(added.replace('≤', '')) <= version);
}

/** Runs in the page. */
function remove(missing: string[][]): void {
  const globals = globalThis as unknown as Record<string, { prototype?: object } | undefined>;
  for (const [owner, name] of missing) {
    const type = globals[owner!];
    if (!name) delete globals[owner!];
    else for (const holder of [type?.prototype, type]) if (holder) Reflect.deleteProperty(holder, name);
  }
}
