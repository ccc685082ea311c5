namespace PlovikStudio.Utilities;

/// <summary>The animation ids of all states of an enumeration and of further names, computed once.</summary>
public class AnimationHasher<T> where T : struct, Enum
{
    readonly Dictionary<string, int> _hashes = [];

    public AnimationHasher(params ReadOnlySpan<string> extraKeys)
    {
        foreach (string name in Enum.GetNames<T>()) _hashes.TryAdd(name, NameHash.Of(name));
        foreach (string key in extraKeys) _hashes.TryAdd(key, NameHash.Of(key));
    }

    public int GetAnimationId(T state) => _hashes[Enum.GetName(state)!];

    public int GetAnimationId(string key) => _hashes[key];

    public bool TryGetAnimationId(T state, out int id) => _hashes.TryGetValue(Enum.GetName(state) ?? "", out id);
}
