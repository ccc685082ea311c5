namespace Quenvar.Engine;

/// <summary>
/// Puts a write off so that many changes cost one: the first request starts the delay, later ones join it.
/// Owned by whoever saves; pending ones take part in <see cref="PendingSaves"/>.
/// </summary>
public sealed class DelayedSave
{
    readonly Action _write;
    readonly float _delay;
    readonly bool _isRealTime;
    int _round;

    /// <summary>Prepares a write that runs so many seconds after the first request, of real time or of game time.</summary>
    public DelayedSave(Action write, float seconds = 5, bool isRealTime = true)
    {
        _write = write;
        _delay = seconds;
        _isRealTime = isRealTime;
    }

    public bool IsPending { get; private set; }

    public void Request()
    {
        if (!IsPending) Begin();
    }

    /// <summary>Starts the delay. Apart from <see cref="Request"/>, which is called for every coin and must take no memory.</summary>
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
