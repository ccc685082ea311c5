namespace Quenvar.Idle;

/// <summary>
/// A flag or counter that outlasts the run. Its owner declares it once, with its key in saves and what it is until it was saved. Nothing is read or
/// written before one of its methods is called.
/// </summary>
public readonly struct SavedValue<T>(string key, T usual)
{
    /// <summary>Whether it was ever saved.</summary>
    public bool Exists => ActivityTracker.Current.ContainsKey(key);

    public T Load() => ActivityTracker.Current.Load(key, usual);

    /// <summary>Saves cheaply: the disk sees it together with whatever is written next, and within a minute.</summary>
    public void Save(T value) => ActivityTracker.Current.Save(key, value);

    /// <summary>Saves together with the wallet what was paid for or learnt: it must not be lost with the last minute when the program dies.</summary>
    public void SaveWithWallet(T value) => ActivityTracker.Current.SaveWithWallet(key, value);

    /// <summary>Saves and writes without waiting for anything, such as what was bought in the store.</summary>
    public void SaveAtOnce(T value)
    {
        Save(value);
        ActivityTracker.Current.Save();
    }
}
