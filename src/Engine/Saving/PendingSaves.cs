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
        FrameLoop.On(FramePhase.Loads, FollowOthers);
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

    /// <summary>A frame later: a purchase is noted first, and what it gives may be posted.</summary>
    static void FollowOthers()
    {
        if (s_isDue) FlushAll();
        else s_isDue = AtomicFiles.HasGathered;
    }

    /// <summary>Every new world starts with an app that has no listeners.</summary>
    static void Listen()
    {
        App.OnFocus += hasFocus =>
        {
            if (!hasFocus) FlushAll();
        };
        App.OnQuitDone += FlushAll;
        App.OnQuitDone += Preferences.Flush;
        App.OnQuitDone += SaveStore.WaitForDisk;
    }
}

/// <summary>
/// Puts a write off so that many changes cost one: the first request starts the delay, later ones join it. Owned by whoever saves;
/// pending ones take part in <see cref="PendingSaves"/>.
/// </summary>
public sealed class DelayedSave
{
    readonly Action _write;
    readonly float _delay;
    readonly bool _isRealTime;
    int _round;

    /// <summary>Prepares a write that runs so many seconds after the first request, of real time or of game time.</summary>
    public DelayedSave(Action write, float seconds, bool realTime)
    {
        _write = write;
        _delay = seconds;
        _isRealTime = realTime;
    }

    public bool IsPending { get; private set; }

    public void Request()
    {
        if (!IsPending) Begin();
    }

    /// <summary>Apart from <see cref="Request"/>, which is called for every coin and must take no memory.</summary>
    void Begin()
    {
        IsPending = true;
        PendingSaves.Add(Run);
        int round = ++_round;
        Action end = () =>
        {
            if (round == _round) RunNow();
        };
        if (_isRealTime) Later.InRealTime(_delay, end);
        else Later.InGameTime(_delay, end);
    }

    /// <summary>Writes at once if a write is pending.</summary>
    public void RunNow()
    {
        PendingSaves.Remove(Run);
        Run();
    }

    void Run()
    {
        if (!IsPending) return;
        IsPending = false;
        _write();
    }
}
