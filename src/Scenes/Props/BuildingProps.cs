namespace Quenvar.SceneBuilders;

/// <summary>Puts buildings of any kind into a scene: machines, rooms and whatever else can be bought. A locked one shows only its zone.</summary>
public static class BuildingProps
{
    /// <summary>Price from which on money flows more slowly, so that whoever goes on in time has lost little of it.</summary>
    const int DearPrice = 400;

    /// <summary>Size of the zone for a next level where somebody or something would hide a square one.</summary>
    public static readonly Vector2 FlatZoneSize = new(1.9f, 0.75f);

    /// <summary>Where the buyer of a machine goes, seen from the machine: out of its way, but not on its next offer.</summary>
    public static readonly Vector3 StepAsidePlaceAtMachine = new(1.9f, 0, -1.65f);

    /// <summary>Adds a building of any kind at a place of its own. Its id is also its save key.</summary>
    /// <param name="item">Row of the building in the table of buildings.</param>
    /// <param name="place">Place of the building on the floor.</param>
    /// <param name="build">Adds what the building opens below the second object, and sets the building's fields.</param>
    /// <param name="zonePlace">Where the building is bought, seen from it; none for what is there from the start.</param>
    /// <param name="zoneWidth">Width of the zone; less where there isn't much room.</param>
    /// <param name="zoneDepth">Depth of the zone; less where people pass before it.</param>
    public static T Add<T>(
        BuildingItem item, Vector3 place, float yawDegrees, Action<T, SceneObject> build,
        Vector3? zonePlace = null, SceneObject? parent = null, float zoneWidth = 2.2f, float zoneDepth = 2.2f) where T : Building, new() =>
        Scenes.Create(item.title, parent, made =>
        {
            made.LocalPosition = place;
            made.LocalEulerAngles = new(0, yawDegrees, 0);
            made.Add<UniqueMonoBehaviour>(it => it.uniqueId = item.id);
            return made.Add<T>(it =>
            {
                it.buildingItem = item;
                it.isAvailable = item.requires.Length == 0 && !item.isTaught;
                it.isUnlocked = zonePlace is null;
                it.hasCustomSpendDuration = item.cost.amount >= DearPrice;
                var content = made.AddEmpty("Content", Vector3.Zero);
                it.buildingObjects = [new() { openObjects = [content] }];
                if (zonePlace is { } at)
                {
                    it.dropZone = ZoneProps.AddBuyZone(made, at, item.title, zoneWidth, zoneDepth);
                    it.dropZone.Rotation = Quaternion.Identity; // to be read, however the building stands
                }
                build(it, content);
                var opener = made.Find<BaseOpener>();
                if (!opener) opener = made.Add<DefaultOpener>();
                opener.showItemDuration = 0.45f;
            });
        });

    /// <summary>Adds a building, and returns what its builder has made there instead of the building.</summary>
    /// <inheritdoc cref="Add{T}"/>
    public static TParts Add<T, TParts>(
        BuildingItem item, Vector3 place, float yawDegrees, Func<T, SceneObject, TParts> build,
        Vector3? zonePlace = null, SceneObject? parent = null, float zoneWidth = 2.2f) where T : Building, new() where TParts : class
    {
        TParts? parts = null;
        Add<T>(item, place, yawDegrees, (building, content) => parts = build(building, content), zonePlace, parent, zoneWidth);
        return parts!;
    }

    /// <summary>The object that shows once a building is bought, and holds all that comes with it.</summary>
    public static SceneObject ContentOf(Building building) => building.buildingObjects[0].openObjects[0];

    /// <summary>Lets something stand in a building's place until that is bought.</summary>
    public static void HideOnceBought(this Building building, SceneObject placeholder) => building.buildingObjects[0].hideObjects.Add(placeholder);

    /// <summary>
    /// Moves the buyer out of the way of what he buys. For what is bought on the spot where it will stand, or so near that it would come up over
    /// somebody at the rim of its zone.
    /// </summary>
    /// <param name="building">The building, which may also be there from the start.</param>
    /// <param name="offset">Where the buyer goes, seen from the building's middle; to the middle of its zone unless given.</param>
    public static void AddStepAsidePlace(this Building building, Vector3? offset = null)
    {
        if (!building.dropZone) return;
        var place = offset is { } away ? building.Position + away : building.dropZone.Position;
        building.moveCharacterOnUnlock = building.Object.AddEmpty("Buyer", building.Object.ToLocal(place));
        building.moveCharacterOnUnlock.Rotation = Quaternion.Identity;
    }

    /// <summary>Adds a small zone that opens the window in which the next level is sold, well away from where one stands at the tables.</summary>
    public static WaitZone AddUpgradeZone(Building machine, Vector3 at, Vector2? size = null)
    {
        var host = machine.Object.AddEmpty("Upgrade", at);
        var window = machine.buildingUpgradePopup = MachineUpgradeWindows.Add(machine, host);
        return ZoneProps.AddShopZone(host, "Better machine", Icons.Bolt, window.popup, [window], size);
    }

    /// <summary>Lets other buildings come with the purchase of this one, at no cost.</summary>
    public static void UnlockTogether(this Building owner, IEnumerable<Building> others)
    {
        foreach (var building in others)
        {
            building.isUnlocked = false;
            owner.Object.Add<BuildingDepender>(it =>
            {
                it.source = owner;
                it.target = building;
            });
        }
    }
}
