/*
 * Checks which source IsBuildingUnlocked follows: a flag in the activity tracker while the
 * building has no record, and the record as soon as there is one.
 */
namespace Quenvar.Tests;

public sealed class BuildingUniqueKeyConnectionTests : WorldWithWallet
{
    [Fact]
    public void A_building_counts_as_bought_by_its_record_or_else_by_a_saved_flag()
    {
        Scenes.Create("GameManager", build: host => host.Add<GameManager>());
        GameManager.Instance.activityTracker.ResolveDependencies();
        GameManager.Instance.activityTracker.Save("building_band_unlocked", value: true);
        Assert.True(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        PlovikStudio.ArcadeIdleSystem.Configs.IdleInventory.persistentBuildings["band"] = new(available: true, unlocked: false, Buildings.SecondRail);
        // The flag is still true, so this answer comes from the record.
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("unknown"));
    }
}
