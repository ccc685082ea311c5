namespace Quenvar.Engine;

/// <summary>Where figures may walk. Floors that touch join.</summary>
public sealed class WalkableFloor : GroundArea
{
    /// <summary>Whether the floor leads out of sight: it is only for figures that find their way back.</summary>
    public bool LeadsAway;
}
