/*
 * Gives each room its place in the opening order and, for the two stations, a carpet, a pause and
 * customers. After a purchase the base class calls Finish, whose tour runs Preload, waits
 * PreloadPause and ends with StartSpawning.
 */
using _Game.Scripts.Carpet;

namespace _Game.Scripts;

/// <summary>The room for carpets full of bugs.</summary>
public sealed class BugEnvironmentExtender : StationExtender
{
    public BugCarpetArea bugCarpetArea = null!;

    /// <summary>
    /// Rooms close from 3 down to 0 and open from 0 up to 3, so this one closes last and opens
    /// first.
    /// </summary>
    public override int InitializationOrder => 0;

    protected override int HolderId => 3415;
    protected override float PreloadPause => 1.7f;

    /// <summary>
    /// StartTour only queues the tour, so buildings unlock and furniture pops while the camera
    /// still moves.
    /// </summary>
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

/// <summary>The room for torn carpets.</summary>
public sealed class CarpetRepairExtender : StationExtender
{
    public RepairCarpetArea repairCarpetArea = null!;

    public override int InitializationOrder => 1;

    protected override int HolderId => 3425;
    protected override float PreloadPause => 2.2f;

    protected override void Finish()
    {
        CarpetCustomerController.Instance.clearNextRepairCustomer = true;
        StartTour();
        base.Finish();
    }

    /// <summary>
    /// Runs after the tour's third object, index 2, has popped up; with fewer objects the tour lays
    /// no carpet.
    /// </summary>
    protected override void Preload() => repairCarpetArea.PreLoadCarpet();

    protected override void StartSpawning() => CarpetCustomerController.Instance.StartSpawningRepair();
}

/// <summary>The room for those who wash for themselves.</summary>
public sealed class SelfServiceExtender : EnvironmentExtender
{
    public override int InitializationOrder => 2;
}

/// <summary>The room for couches.</summary>
public sealed class CouchCleaningExtender : EnvironmentExtender
{
    public override int InitializationOrder => 3;
}
