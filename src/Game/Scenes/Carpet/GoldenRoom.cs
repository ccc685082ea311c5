/*
 * Builds the golden carpet's hall and the logic that runs in it. Build makes only the scenery, the
 * carpet's pieces and the slots for money; Add calls it and then wires those into a money spawner
 * and a controller with its own camera and picker. The controller is returned so that an offer can
 * send the player there.
 */
using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Content;

namespace Quenvar.Places;

/// <summary>The hall of the golden carpet, far from the shop, and where its money lands.</summary>
public sealed class GoldenRoom
{
    const uint WallColour = 0xB0457F;
    const int Columns = 8, Rows = 13, Slots = 7;
    /// <summary>
    /// Half the width and half the depth, as the room is built around its middle: 4 tiles to the
    /// side and 6.5 to the back.
    /// </summary>
    const float Right = Columns * Grounds.Tile / 2, Back = Rows * Grounds.Tile / 2;

    /// <summary>
    /// Comes to (0, 20, -19.1) from the middle of the room: high up and on the side that has no
    /// wall.
    /// </summary>
    static readonly Vector3 CameraPlace = new Vector3(0, 1, -1) * 20 + new Vector3(0, 0, 0.9f);

    static readonly ParticleLook Glitter = Sparks.Gleam with { Size = 0.34f, Radius = 3.4f, Speed = 0.4f, Scatter = 0.3f, Gravity = 0, Life = 1.4f };

    /// <summary>All around: there is no outside.</summary>
    static readonly MeshData Night = new Shape().Paint(0x3D3380, 0).At(0, -0.2f, 0).Tile(90, 70).Build(false);

    public SceneObject Place { get; private set; } = null!;
    /// <summary>
    /// Empty until Build replaces the list with the pieces of the carpet.
    /// </summary>
    public List<SceneObject> Pieces { get; private set; } = [];
    public List<SceneObject> MoneySlots { get; } = [];

    /// <summary>The room with all that happens there. Whoever offers it sends the player.</summary>
    public static GoldenCarpetController Add(SceneObject shop)
    {
        var room = Build(shop);
        var money = room.Place.Marker("Money", new(0, 0.5f, 0)).Add<GoldenCarpetMoneySpawner>(it =>
        {
            it.slots = room.MoneySlots;
            it.money = MapMoney.PickUp(Currencies.CarpetMoney);
            it.fx = it.Object.Add<ParticleBurst>(burst => burst.Look = Sparks.Gleam with { Radius = 1, Speed = 2 });
        });
        return Scenes.Create("Golden carpet", shop, made => made.Add<GoldenCarpetController>(it =>
        {
            it.container = room.Place;
            it.roomCamera = CameraSetup.AddView(made, null);
            // Set from the room's own position, because the view is made below another object than
            // the room.
            it.roomCamera.Position = room.Place.Position + CameraPlace;
            it.roomCamera.Priority = -1;
            it.point = room.Place.Marker("Start", new(0, 0, -5.6f));
            // Turns each piece into a part and keeps their order.
            it.goldenCarpetParts = room.Pieces.ConvertAll(AddPart);
            it.goldenCarpetMoneySpawner = money;
            // Made inactive, so it picks up nothing until it is switched on.
            it.playerFollower = Scenes.CreateInactive("Picker", made, MapMoney.AddPicker).Add<PlayerFollower>();
        }));
    }

    static GoldenCarpetPart AddPart(SceneObject piece)
    {
        piece.Add<BoxCollider>(static box =>
        {
            // Dividing by Hundredths.Size suits a piece scaled by that same factor: the two cancel
            // out and leave a box as wide as the piece and 1 high.
            box.Size = new Vector3(GoldenCarpet.Piece, 1, GoldenCarpet.Piece) / Hundredths.Size;
            box.IsTrigger = true;
        });
        return piece.Add<GoldenCarpetPart>();
    }

    public static GoldenRoom Build(SceneObject? shop = null)
    {
        var room = new GoldenRoom();
        Scenes.Create("Golden room", shop, place =>
        {
            // CarpetPlan sets the hall apart from the shop; everything below is placed relative to
            // this point.
            place.LocalPosition = CarpetPlan.GoldenRoom;
            room.Place = place;
            Grounds.Tiles(place, -Right, -Back, Columns, Rows, (_, _) => 0x7C68CC);
            place.Put(Night, name: "Night");
            place.AddFloor(default, Right * 2, Back * 2);
            Walls.Wall(place, new(-Right, Back), new(Right, Back), WallColour, Walls.High);
            Walls.Wall(place, new(-Right, Back), new(-Right, -Back), WallColour);
            Walls.Wall(place, new(Right, -Back), new(Right, Back), WallColour);
            place.Put(GoldenCarpet.Crown, 0, 1.3f, Back - Walls.Thickness / 2, 180, name: "Crown");
            foreach (int side in Clay.Sides)
            {
                // Four pillars on each side, 4 apart, from 1 to 13 in front of the back wall.
                for (int i = 0; i < 4; i++) place.Put(GoldenCarpet.Pillar, side * (Right - 0.8f), 0, Back - 1 - i * 4, name: "Pillar");
                ShopThings.PutOnWall(place, CarpetLook.Golden, side * 2.6f, 1.4f, Back - 0.22f, 180);
            }
            place.Marker("Glitter", new(0, 0.6f, 0)).AddStream(Glitter, 9, flows: true);
            room.Pieces = GoldenCarpet.Build(place.Marker("Carpet", default));
            for (int i = 0; i < Slots; i++)
            {
                // Spreads the slots evenly over an oval, 1.5 to the sides and 2.4 to front and
                // back. Slot 0 has sin 0 and cos 1, so it lies at the very back, at z 2.4.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Slots);
                room.MoneySlots.Add(place.Marker("Slot", new Vector3(sin * 1.5f, 0.05f, cos * 2.4f)));
            }
        });
        return room;
    }
}
