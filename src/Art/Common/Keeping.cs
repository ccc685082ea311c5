namespace Quenvar.Art;

/// <summary>Makes things at their first use and keeps them for the next.</summary>
static class Keeping
{
    public static TValue FindOrMake<TKey, TValue>(this Dictionary<TKey, TValue> kept, TKey key, Func<TKey, TValue> make) where TKey : notnull
    {
        if (!kept.TryGetValue(key, out var found)) kept[key] = found = make(key);
        return found;
    }
}
