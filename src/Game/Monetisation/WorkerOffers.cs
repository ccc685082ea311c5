using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>One more worker of each laundry kind, beyond their limits.</summary>
public static class ExtraWorkerOffer
{
    public static Action? onExtraWorkerBought;

    static ExtraWorkerOffer() => Statics.OnReset(() => onExtraWorkerBought = null);
}

/// <summary>All workers get better for good.</summary>
public static class WorkerBoostOffer
{
    public static Action? onWorkerBoostBought;

    static WorkerBoostOffer() => Statics.OnReset(() => onWorkerBoostBought = null);
}
