namespace _Game.Scripts;

/// <summary>Reports that all machines of the shoe self-service are bought.</summary>
public sealed class ShoeSelfServiceAdjustHelper : Component
{
    const int AllUnlockedEventNumber = 69;

    public List<Building> selfmachs = [];

    /// <summary>Handler for the purchase of each of these machines.</summary>
    public void OnBuildingUnlocked()
    {
        if (selfmachs.TrueForAll(static each => each.IsUnlocked)) BuildingReports.SendAttribution(AllUnlockedEventNumber);
    }
}
