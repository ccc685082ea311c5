using _Game.Scripts.BuildingSystem;
using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the dressing room that comes with the larger hall, and beside it a dummy that wears what the player wears.</summary>
static class LaundryDressingRoomBuilder
{
    const float Depth = 1.5f, StandingSeconds = 0.8f;

    /// <param name="room">Object of the building that makes the hall larger.</param>
    /// <param name="content">Content of the larger hall, off until then. A plant stands there if the configuration has no dressing room.</param>
    public static void Add(SceneObject room, SceneObject content)
    {
        var place = LaundryPlan.DressingRoomPlace - room.LocalPosition;
        var plant = PlantModels.PutPottedPlant(content, place.X, place.Z, 1.2f);
        Scenes.Create("Dressing room", room, made =>
        {
            made.LocalPosition = place;
            made.Add<DressingRoom>(it =>
            {
                it.dressingRoomTransform = made.AddEmpty("Room", default);
                it.tweenTransforms = AddParts(it.dressingRoomTransform);
                it.defaultWall = plant;
                var sign = made.AddEmpty("Sign", default, new(0, 180, 0));
                it.dressingRoomZone = PaymentProps.AddSnapZone<DressingRoomZone, DressingRoom>(sign, "Wardrobe", Icons.Shirt, StandingSeconds, 1.5f);
            });
        });
    }

    static List<SceneObject> AddParts(SceneObject room)
    {
        const float halfWidth = 1.2f;
        var mirror = room.PutAt(DressingRoomModels.Mirror, new(0, 0, Depth / 2 + 0.2f), 180, name: "Mirror").BlockGround(2 * halfWidth, 0.3f);
        return
        [
            mirror, AddCurtain(-halfWidth), AddCurtain(halfWidth),
            AddDummy(room.AddEmpty("Dummy", new(-halfWidth - 0.75f, 0, 0.5f), new(0, 180, 0))),
        ];

        SceneObject AddCurtain(float x)
        {
            var curtain = room.PutAt(DressingRoomModels.Curtain, new(x, 0, Depth / 2 + 0.2f), 180, name: "Curtain").Tint(Palette.Rose);
            curtain.AddEmpty("Foot", new(0, 0, Depth / 2)).BlockGround(0.3f, Depth);
            return curtain;
        }
    }

    static SceneObject AddDummy(SceneObject host)
    {
        host.PutAt(DressingRoomModels.Podium, default, name: "Podium");
        host.BlockGround(0.8f, 0.8f);
        var figure = Figure.Build(host.AddEmpty("Figure", new(0, 0.16f, 0)), PlayerSkins.Of(SkinTypes.MainCharacter));
        var clothes = figure.Object.Add<ClothSwitcher>(it => it.figure = figure);
        figure.Object.Add<WardrobeCloner>(it =>
        {
            it.from = InventoryController.Instance.clothSwitcher!;
            it.to = clothes;
        });
        return host;
    }
}
