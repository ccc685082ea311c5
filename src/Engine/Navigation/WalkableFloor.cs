namespace Quenvar.Engine;

/// <summary>Where figures may walk. Floors that touch join.</summary>
public sealed class WalkableFloor : GroundArea
{
    /// <summary>Leads out of sight: only for figures that find their way back.</summary>
    public bool LeadsAway;
}
