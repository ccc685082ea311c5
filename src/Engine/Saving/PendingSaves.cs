namespace Quenvar.Engine;

/// <summary>
/// Writes that somebody put off. All of them run when the window loses focus, when a scene change starts, before an overlay stops the clocks and
/// when the program ends; and whenever anything else is written: what is saved shows one moment, never a present as taken that isn't there yet.
/// </summary>
public static class PendingSaves
{
    static readonly List<Action> Writes = [];

    static bool s_isDue;

    static PendingSaves() => Statics.OnReset(Writes.Clear);

    internal static void Install()
    {
        Scenes.OnUnloading += _ => FlushAll();
        FrameLoop.AddWork(FramePhase.Loads, FlushAfterOtherWrites);
        Listen();
        Statics.OnReset(Listen);
    }

    /// <summary>Registers a write; registering it again changes nothing.</summary>
    public static void Add(Action write)
    {
        if (!Writes.Contains(write)) Writes.Add(write);
    }

    public static void Remove(Action write) => Writes.Remove(write);

    /// <summary>Runs every registered write once, in order, and forgets it.</summary>
    public static void FlushAll()
    {
        Action[] writes = [.. Writes];
        Writes.Clear();
        foreach (var write in writes)
        {
            try
            {
                write();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "Writing a pending save");
            }
        }
        AtomicFiles.Commit();
        s_isDue = false;
    }

    /// <summary>Runs the writes a frame after anything else was written: a purchase is noted first, and what it gives may be posted.</summary>
    static void FlushAfterOtherWrites()
    {
        if (s_isDue) FlushAll();
        else s_isDue = AtomicFiles.HasUncommittedWrites;
    }

    /// <summary>Listens to the app, which has no listeners when a new world starts.</summary>
    static void Listen()
    {
        App.OnFocusChanged += hasFocus =>
        {
            if (!hasFocus) FlushAll();
        };
        App.OnQuitDone += FlushAll;
        App.OnQuitDone += Preferences.Flush;
        App.OnQuitDone += SaveStore.WaitForDisk;
    }
}
