using Room = _Game.Scripts.Room;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what knows how far the player has come: by rooms, by all that can be bought, and whether the last room may open.</summary>
static class LaundryProgressBuilder
{
    /// <summary>Adds all of it, once the buildings below the laundry's root stand, and their rooms.</summary>
    public static void Add(SceneObject laundry) => Scenes.Create("Progress", laundry, made =>
    {
        made.Add<BuildingController>(it => it.GetBuildings(laundry));
        var buildings = laundry.FindAllInChildren<Building>(includesInactive: true);
        // What isn't for sale keeps nobody from the rest.
        if (!LaundryRemoteConfig.Current.hasShoeSelfService && Find(Buildings.ShoeExpansion) is var closed && closed)
            buildings.RemoveAll(closed.Object.FindAllInChildren<Building>(includesInactive: true).Contains);
        var last = Find(Buildings.Lounge);
        if (last) buildings.Remove(last);
        AddGoal(LevelEndTypes.ShoeBuildingsCompleted, buildings.FindAll(IsForShoes));
        AddGoal(LevelEndTypes.LaundryBuildingsCompleted, buildings.FindAll(building => !IsForShoes(building)));
        made.Add<GameLevelHandler>(it =>
        {
            it.expandRoom = Find(Buildings.LaundryExpansion);
            it.shoeRoom = Find(Buildings.ShoeRoom);
            it.shoeExpandRoom = Find(Buildings.ShoeExpansion);
        });
        if (last)
            made.Add<LastNextRoomOpeningConditioner>(it =>
            {
                it.buildingToMakeAvailable = last;
                it.buildingsToUnlock = buildings;
            });

        Building? Find(BuildingItem item) => made.Find<BuildingController>()!.buildingsPerKey.GetValueOrDefault(item.id);

        void AddGoal(LevelEndTypes type, List<Building> group)
        {
            if (group.Count > 0)
                made.Add<BuildingGroupChecker>(it =>
                {
                    it.levelEndType = type;
                    it.buildings = group;
                });
        }
    });

    static bool IsForShoes(Building building) => building.FindInParents<Room>()!.roomType == RoomType.Shoe;
}
