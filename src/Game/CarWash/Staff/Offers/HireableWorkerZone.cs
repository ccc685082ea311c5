using PlovikStudio.ArcadeIdleSystem.Zones.Abstracts;

namespace _Game.Scripts;

/// <summary>Has a chore that somebody can be hired for.</summary>
public interface IHasHireableWorkerZone : IZoneResolver
{
    /// <summary>The chore is done by somebody else from now on.</summary>
    void OnWorkerClaimed();
}

/// <summary>
/// Where somebody waits to be hired for a chore that has come up often enough. Hidden until then; whoever has the chore resolves it once. It pulls
/// nobody in.
/// </summary>
public abstract class HireableWorkerZone : SnapZone<IHasHireableWorkerZone>
{
    protected override void Resolve(IHasHireableWorkerZone owner)
    {
        canSnap = false;
        HideZone(Object);
    }

    /// <summary>Offers the worker.</summary>
    protected override void OnZoneWaitComplete() { }
}

/// <summary>For who brings paper to the toilets. Stays hidden for as long as the car wash has no such workers.</summary>
public sealed class ToiletWorkerOfferZone : HireableWorkerZone;

/// <summary>For who fixes self-service machines. Stays hidden for as long as the car wash has no such workers.</summary>
public sealed class EngineerWorkerOfferZone : HireableWorkerZone;
