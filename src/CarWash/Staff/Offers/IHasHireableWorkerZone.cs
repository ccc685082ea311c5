namespace _Game.Scripts;

/// <summary>Has a chore that somebody can be hired for.</summary>
public interface IHasHireableWorkerZone : IZoneResolver
{
    /// <summary>The chore is done by somebody else from now on.</summary>
    void OnWorkerClaimed();
}
