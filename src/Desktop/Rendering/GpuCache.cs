namespace Quenvar.Desktop;

/// <summary>What lies on the graphics card, by what it was made from: sent when first needed, removed when not needed for a while.</summary>
sealed class GpuCache<TSource, TCopy>(Func<TSource, TCopy> load, Action<TCopy> unload) : IDisposable where TSource : notnull
{
    const int FramesBetweenTidying = 600, FramesUntilRemoval = 3600;

    readonly Dictionary<TSource, Entry> _entries = [];
    int _frame;

    public TCopy Of(TSource source) => Of(source, out _);

    /// <param name="source">What the copy is made from.</param>
    /// <param name="isNew">Whether the copy was only now sent.</param>
    public TCopy Of(TSource source, out bool isNew)
    {
        isNew = !_entries.TryGetValue(source, out var entry);
        if (entry is null) _entries[source] = entry = new(load(source));
        entry.LastUsedFrame = _frame;
        return entry.Copy;
    }

    /// <summary>Removes what wasn't needed for a while. Call it after each frame.</summary>
    public void Tidy()
    {
        if (++_frame % FramesBetweenTidying != 0) return;
        foreach (var (source, entry) in _entries)
        {
            if (_frame - entry.LastUsedFrame < FramesUntilRemoval) continue;
            unload(entry.Copy);
            _entries.Remove(source);
        }
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values) unload(entry.Copy);
    }

    sealed class Entry(TCopy copy)
    {
        public readonly TCopy Copy = copy;
        public int LastUsedFrame;
    }
}
