namespace Quenvar.Tests;

public sealed class BuildingUniqueKeyConnectionTests : EconomyWorld
{
    [Fact]
    public void A_building_is_known_as_bought_by_its_record_or_by_what_was_noted()
    {
        Scenes.Create("GameManager", build: place => place.Add<GameManager>());
        ActivityTracker.Current.ResolveDependencies();
        ActivityTracker.Current.Save("building_band_unlocked", true);
        Assert.True(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        PlovikStudio.ArcadeIdleSystem.Configs.IdleInventory.persistentBuildings["band"] = new(true, false, Buildings.SecondRail);
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("unknown"));
    }
}
