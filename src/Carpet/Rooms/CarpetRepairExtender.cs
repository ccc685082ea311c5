/*
 * Ties torn carpets to the station tour: Finish starts it after a purchase, and it lays out the
 * first carpet before customers come.
 */
using _Game.Scripts.Carpet;

namespace _Game.Scripts;

/// <summary>Opens the room for torn carpets.</summary>
public sealed class CarpetRepairExtender : StationExtender
{
    public RepairCarpetArea repairCarpetArea = null!;

    public override int InitializationOrder => 1;

    /// <summary>
    /// The tour takes the stick and gives it back under this id, so it has to stay constant.
    /// </summary>
    protected override int HolderId => 3425;
    protected override float PreloadPause => 2.2f;

    protected override void Finish()
    {
        CarpetCustomerController.Instance.clearNextRepairCustomer = true;
        StartTour();
        base.Finish();
    }

    protected override void Preload() => repairCarpetArea.PreLoadCarpet();

    protected override void StartSpawning() => CarpetCustomerController.Instance.StartSpawningRepair();
}
