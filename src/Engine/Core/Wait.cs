namespace Quenvar.Engine;

/// <summary>Something that a routine can wait for, such as a tween.</summary>
public interface IWait
{
    /// <summary>True once there is nothing left to wait for, also when it was stopped.</summary>
    bool IsOver { get; }
}

/// <summary>What a routine yields to say when it wants to go on. These are descriptions: share them freely, time counts from the yield.</summary>
public sealed class Wait
{
    internal readonly WaitKind Kind;
    internal readonly float Amount;
    internal readonly Func<bool>? Condition;

    Wait(WaitKind kind, float amount = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Amount = amount;
        Condition = condition;
    }

    /// <summary>Waits until all else of this frame is done.</summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    public static Wait PhysicsStep { get; } = new(WaitKind.PhysicsStep);

    /// <summary>Waits for a span of game time.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.GameTime, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealTime, seconds);

    public static Wait Frames(int count) => new(WaitKind.Frames, count);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, 0, condition);
}

enum WaitKind { Frames, GameTime, RealTime, Condition, EndOfFrame, PhysicsStep, Other, Task }
