namespace Quenvar.Engine;

/// <summary>Delayed calls that belong to nobody. With an owner, use a routine.</summary>
public static class Later
{
    static readonly List<Call> Calls = [], Due = [];

    static Later() => Statics.OnReset(Calls.Clear);

    /// <summary>Calls back after a span of game time, on a later frame.</summary>
    public static void InGameTime(float seconds, Action action) => Calls.Add(new(Clock.GameTime + seconds, IsRealTime: false, Clock.Frame, action));

    /// <summary>Calls back after a span of real time, on a later frame.</summary>
    public static void InRealTime(float seconds, Action action) => Calls.Add(new(Clock.RealTime + seconds, IsRealTime: true, Clock.Frame, action));

    internal static void Run()
    {
        for (int i = 0; i < Calls.Count; i++)
            if (Calls[i].IsDue) Due.Add(Calls[i]);
        if (Due.Count == 0) return;
        Calls.RemoveAll(static call => call.IsDue);
        foreach (var call in Due)
        {
            try { call.Action(); }
            catch (Exception failure) { Log.Exception(failure, "Delayed call"); }
        }
        Due.Clear();
    }

    readonly record struct Call(double Time, bool IsRealTime, int Frame, Action Action)
    {
        public bool IsDue => Clock.Frame > Frame && (IsRealTime ? Clock.RealTime : Clock.GameTime) >= Time - Clock.ToleranceSeconds;
    }
}
