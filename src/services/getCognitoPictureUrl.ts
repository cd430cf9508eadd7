/** The address in a profile's picture attribute, which is either the address itself or a JSON text around it. */
export function getCognitoPictureUrl(picture: string | null | undefined): string | null | undefined {
  if (!picture?.startsWith('{')) return picture;
  try {
    const { data } = JSON.parse(picture) as { data?: { url?: string } };
    return data?.url ?? null;
  } catch {
    return null;
  }
}
