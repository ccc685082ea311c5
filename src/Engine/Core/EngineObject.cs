using System.Diagnostics.CodeAnalysis;

namespace Quenvar.Engine;

/// <summary>Base of everything that can be destroyed while others still hold it. A destroyed object equals null and reads as false.</summary>
public abstract class EngineObject
{
    /// <summary>Game code uses fixed smaller numbers for the same purposes, so the ids of engine objects start above them.</summary>
    const int FirstId = 1_000_000_000;

    static int s_lastId = FirstId - 1;

    bool _hasWarned;

    /// <summary>Unique for the whole run, never used again.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref s_lastId);

    internal bool IsDestroyed { get; private protected set; }

    public static implicit operator bool([NotNullWhen(true)] EngineObject? x) => x is { IsDestroyed: false };

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.IsDestroyed;
        return b is null && a.IsDestroyed;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    /// <summary>Compares by identity, so that a destroyed object can still be removed from a list or a map.</summary>
    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => InstanceId;

    /// <summary>For members that must not touch a destroyed object: true once it is gone, with one warning each object.</summary>
    internal bool WarnIfGone(string member)
    {
        if (IsDestroyed && !_hasWarned)
        {
            _hasWarned = true;
            Log.WarningWithStack($"{member} of a destroyed {this} was used");
        }
        return IsDestroyed;
    }
}
