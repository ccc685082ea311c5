using _Game.Scripts.Carpet;

namespace _Game.Scripts;

/// <summary>Opens the room for carpets full of bugs.</summary>
public sealed class BugEnvironmentExtender : StationExtender
{
    public BugCarpetArea bugCarpetArea = null!;

    public override int InitializationOrder => 0;

    protected override int HolderId => 3415;
    protected override float PreloadPause => 1.7f;

    /// <summary>Unlocks the station before there are chairs, so that nobody comes during the tour.</summary>
    protected override void Finish()
    {
        CarpetCustomerController.Instance.clearNextBugCustomer = true;
        StartTour();
        UnlockBuildings();
        PopFurniture();
    }

    protected override void Preload() => bugCarpetArea.PreLoadCarpet();

    protected override void StartSpawning() => CarpetCustomerController.Instance.StartSpawningBug();
}
