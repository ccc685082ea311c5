namespace _Game.Scripts;

/// <summary>Something with a chore that somebody can be hired for.</summary>
public interface IHasHireableWorkerZone : IZoneResolver
{
    /// <summary>Called when the chore is done by a hired worker from now on.</summary>
    void OnWorkerClaimed();
}
