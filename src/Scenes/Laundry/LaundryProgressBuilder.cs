namespace Quenvar.SceneBuilders;

/// <summary>Builds what knows how far the player has come: by rooms, by all that can be bought, and whether the last room may open.</summary>
static class LaundryProgressBuilder
{
    /// <param name="laundry">The laundry, with its buildings.</param>
    /// <param name="manager">The manager, which knows what belongs to which room.</param>
    /// <param name="expansion">The building that is more floor for the laundry.</param>
    /// <param name="shoes">The shoe room.</param>
    /// <param name="lounge">The last room, which opens when all others are complete.</param>
    public static void Add(SceneObject laundry, LaundryManager manager, Building expansion, ShoeRoomParts shoes, Building lounge)
    {
        var made = Scenes.Create("Progress", laundry);
        laundry.Scene.WhenBuilt(() =>
        {
            made.Add<BuildingController>(it => it.GetBuildings(laundry));
            var goals = laundry.FindAllInChildren<Building>(includesInactive: true);
            goals.Remove(lounge);
            // What isn't for sale keeps nobody from the rest.
            if (!LaundryRemoteConfig.Current.hasShoeSelfService)
                goals.RemoveAll(shoes.Expansion.Object.FindAllInChildren<Building>(includesInactive: true).Contains);
            var shoeBuildings = manager.roomController.rooms.Find(static room => room.roomType == RoomType.Shoe)!.buildings;
            AddGoal(made, LevelEndTypes.ShoeBuildingsCompleted, goals.FindAll(shoeBuildings.Contains));
            AddGoal(made, LevelEndTypes.LaundryBuildingsCompleted, goals.FindAll(building => !shoeBuildings.Contains(building)));
            made.Add<GameLevelHandler>(it =>
            {
                it.expandRoom = expansion;
                it.shoeRoom = shoes.Room;
                it.shoeExpandRoom = shoes.Expansion;
            });
            CarpetUpgradeController.NoteGoals();
            made.Add<LastNextRoomOpeningConditioner>(it =>
            {
                it.buildingToMakeAvailable = lounge;
                it.buildingsToUnlock = goals;
            });
        });
    }

    static void AddGoal(SceneObject host, LevelEndTypes type, List<Building> group) => host.Add<BuildingGroupChecker>(it =>
    {
        it.levelEndType = type;
        it.buildings = group;
    });
}
