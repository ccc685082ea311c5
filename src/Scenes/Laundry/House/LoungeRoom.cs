using Quenvar.Art.Carpet;
using Quenvar.Art.CarWash;
using Quenvar.Art.Laundry;
using Quenvar.Art.Town;
using static Quenvar.Places.LaundryPlan;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Places;

/// <summary>Builds the last room of all, behind the laundry: a lounge around a golden washing machine, for whoever has everything else.</summary>
static class LoungeRoom
{
    const uint WallColour = 0x2E9C8C, FloorColour = 0xD59A6A;
    const int Rows = 6;
    const float Far = Back + Rows * Grounds.Tile, Width = Right - Left, WallSide = Far - Walls.Thickness / 2, WasherSize = 1.3f;

    /// <summary>How much of what lies behind the house is seen. Without it the room would be a strip below the upper rim.</summary>
    const float Garden = 3.4f;

    static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Back + Far) / 2), Stage = Middle + new Vector3(0, 0, 0.9f),
        Bath = new(-6.5f, 0, 21.9f), Bar = new(8.3f, 0, 23.4f);

    /// <summary>The sofas, from which guests look at the washer, and who sits there.</summary>
    static readonly (Vector3 Place, float Yaw, uint Colour, Outfit Guest)[] Sofas =
        [(new(-2.5f, 0, 23.9f), 165, Palette.Rose, GuestOutfits.Starlet), (new(3.7f, 0, 23.9f), 195, Palette.Violet, GuestOutfits.Maverick)];

    /// <summary>The trophies that are won with the last machine of each room and business. They stand in a row behind the bath.</summary>
    static readonly (BuildingItem For, Func<MeshData> Model, float Size, float Height)[] Won =
    [
        (Buildings.WashingMachine5, static () => GarmentModels.Of(ClothItem.TShirt).Hung, 1.05f, 0.56f),
        (Buildings.ShoeMachine3, static () => ShoeModels.Pair(ShoeCut.Boot, isClean: true), 1.5f, 0),
        (Buildings.SelfWash7, static () => TownModels.Duck, 1.3f, 0.12f),
        (Buildings.CouchRoom, static () => CarpetLook.CleanRoll, 0.48f, 0),
        (Buildings.CarWashingService3, static () => CarModels.Small.Body, 0.34f, 0),
    ];

    static readonly float[] Pilasters = [-9.1f, -6.5f, -3.9f, -1.3f, 2.5f, 5.1f, 10.3f];

    /// <summary>The carpet from the door to the washer, with a golden hem.</summary>
    static readonly MeshData Carpet = LayCarpet(
        LayCarpet(new Paving().Paint(Palette.Gold), 0.9f, 0.004f).Paint(LoungeModels.Velvet), 0.78f, 0.008f).Build();

    public static Building Add(SceneObject laundry) => BuildingProps.Add<Building>(Buildings.NextRoom, Middle, 0, (room, content) =>
    {
        // Not offered by what comes before it: there is more to reach.
        room.isAvailable = false;
        room.Object.Add<BagRoomOpener>();
        ShowWhenOffered(room);
        room.buildingObjects[0].hideObjects.Add(AddHouse(room));
        var inside = content.Marker("Inside", -Middle);
        inside.AddFloor(Middle, Width, Far - Back).Add<RoomGround>(static ground => ground.Size = new(Width, Far - Back + Garden * 2));
        inside.AddFloor(new(LoungeDoor, 0, Back), Doorway, 0.8f);
        inside.Put(Carpet, name: "Carpet");
        AddWasher(inside.Marker("Podium", Stage));
        AddBath(inside.Marker("Bath", Bath));
        AddBar(inside.Marker("Bar", Bar));
        AddTrophies(inside.Marker("Trophies", new(-7.8f, 0, Far - 1)));
        foreach (var (place, yaw, colour, guest) in Sofas) AddSofa(inside.Marker("Seat", place, new(0, yaw, 0)), colour, guest);
        foreach (float x in Pilasters) inside.PutAt(LoungeModels.Column, new(x, 0, WallSide), 180, name: "Column");
        foreach (var (x, z) in new[] { (Left + 0.8f, Far - 0.9f), (Left + 0.8f, Back + 1), (Right - 0.8f, Back + 1) })
            Greenery.PottedPlant(inside, x, z, 1.2f).Blocking(0.7f, 0.7f);
    }, zone: new Vector3(LoungeDoor, 0, Back - 1.5f) - Middle, parent: laundry);

    /// <summary>Shows the player the room when it comes on sale, as he is far from it by then.</summary>
    static void ShowWhenOffered(Building room) => room.dropZone!.zoneUI.contentGroup!.Add<BuildingShower>(it =>
    {
        it.building = room;
        it.cam = CameraSetup.AddView(room.dropZone.Object);
        it.cam.Follow = room.dropZone.Object;
    });

    /// <summary>Adds a sign at the curtain that tells whoever comes too early what the lounge waits for.</summary>
    /// <param name="laundry">The laundry, with the lounge.</param>
    /// <param name="hall">The part of the hall from which the curtain is seen.</param>
    public static void AddWaiting(SceneObject laundry, Building hall)
    {
        Scenes.Create("Too early", laundry, made =>
        {
            made.LocalPosition = new(LoungeDoor, 0, Back - 1.5f);
            ZoneProps.AddTrigger(made, Doorway, 2);
            // On the floor: over the curtain it would lie beyond the upper rim.
            var words = made.Marker("Words", new(0, 0, -1.6f));
            var text = ZoneSign.Write(words, 5, 1.3f, "", 52);
            made.Add<CompleteOthersZone>(it =>
            {
                it.actionStartDuration = 0.2f;
                it.canvasTransform = words;
                it.building = hall;
                it.last = laundry.Find<Building>(Buildings.NextRoom);
                it.onZoneWaitComplete.Add(() => text.Text = $"FIRST BUY ALL\n{FindMissing()}");
            });
        });
    }

    /// <summary>Names what keeps the lounge closed, one business after the other.</summary>
    static string FindMissing()
    {
        var goals = GameEndController.Instance;
        return !goals.IsLaundryEnd ? "IN THE LAUNDRY" : !goals.IsShoeEnd ? "FOR SHOES" : "CARPET UPGRADES";
    }

    static Paving LayCarpet(Paving ground, float half, float height)
    {
        const float turn = Back + 2;
        return ground.Lay(LoungeDoor - half, Back + 0.2f, LoungeDoor + half, turn + half, height)
            .Lay(Stage.X - half, turn - half, LoungeDoor + half, turn + half, height);
    }

    static void AddWasher(SceneObject place)
    {
        place.Put(LoungeModels.Podium, name: "Podium");
        place.Blocking(3.6f, 3.6f);
        var stand = place.Marker("Golden washer", new(0, LoungeModels.PodiumHeight, 0), new(0, 180, 0));
        stand.LocalScale = new(WasherSize);
        var washer = WasherLook.Build(stand);
        foreach (var view in washer.Object.FindAllInChildren<MeshView>(inactive: true))
            if (view.Name is "Body" or "Door") view.Tint = Palette.Gold;
        washer.IsWorking = true;
        stand.Put(GoldenCarpet.Crown, 0, 2.02f, -0.35f, scale: 0.6f, name: "Crown");
        foreach (var (x, yaw) in new[] { (-1.75f, 0), (1.75f, 180) })
            place.Put(LockedRoom.Pleats, x, 0.1f, WallSide - Stage.Z - 0.2f, yaw, name: "Curtain").Dyed(LoungeModels.Velvet);
        place.Marker("Gleam", new(0, 1.6f, 0)).AddStream(ParticleLooks.Gleam with { Size = 0.4f, Radius = 1.5f }, 8, flows: true);
    }

    static void AddBath(SceneObject place)
    {
        place.PutAt(LoungeModels.Bath, default, 180, name: "Bath").Blocking(3.6f, 3.6f);
        foreach (var (x, z, yaw) in new[] { (0.5f, -0.5f, 140), (-0.6f, -0.1f, 200) })
            place.Put(TownModels.Duck, x, 0.5f, z, yaw, name: "Duck").Add<Hovering>();
        place.Marker("Bubbles", new(0, 0.6f, 0)).AddStream(ParticleLooks.Bubbles with { Size = 0.2f, EndSize = 0.4f, Radius = 1.2f }, 5, flows: true);
    }

    static void AddBar(SceneObject place)
    {
        place.PutAt(LoungeModels.Bar, default, 180, name: "Bar").Blocking(3.4f, 0.9f);
        place.Put(LoungeModels.Bottles, 0, 0, WallSide - Bar.Z, 180, name: "Bottles");
        Figure.On(place.Marker("Barkeeper", new(-0.6f, 0, 0.85f), new(0, 180, 0)), Townspeople.Cashier);
        for (int i = -1; i <= 1; i++) place.Put(Furniture.Stool, i * 1.05f, 0, -0.9f, name: "Stool").Dyed(Palette.Gold).Blocking(0.5f, 0.5f);
    }

    static void AddTrophies(SceneObject place) => place.Add<Trophies>(it =>
    {
        const float step = 0.96f;
        for (int i = 0; i < Won.Length; i++)
        {
            var (building, model, size, height) = Won[i];
            var stand = place.Put(LoungeModels.Pedestal, i * step, name: "Pedestal").Blocking(0.8f, 0.8f);
            var cast = stand.Put(LoungeModels.Cast(model()), 0, LoungeModels.PedestalHeight + height, 0, 195, size, "Trophy");
            var gleam = stand.Marker("Gleam", new(0, LoungeModels.PedestalHeight + 0.4f, 0))
                .AddStream(ParticleLooks.Gleam with { Size = 0.26f }, 1.2f);
            it.row.Add(new(building, cast.Find<MeshView>()!, gleam));
        }
    });

    static void AddSofa(SceneObject place, uint colour, Outfit guest)
    {
        const float cushion = 0.6f;
        place.Put(Furniture.Sofa, name: "Sofa").Dyed(colour).Blocking(2.2f, 1);
        Figure.On(place.Marker("Guest", new(0.4f, cushion - HoldingPoses.SeatHeight, 0.05f)), guest).Player.Set("IsSitting", true);
        place.PutAt(LoungeModels.Table, new(0, 0, 1.3f), name: "Table").Blocking(1, 1);
    }

    /// <summary>Adds the house, and returns its roof, which flies off when it opens.</summary>
    static SceneObject AddHouse(Building room)
    {
        var house = room.Object.Marker("House", -Middle);
        Grounds.Boards(house, Left, Back, Columns, Rows, FloorColour);
        Walls.Wall(house, new(Left, Far), new(Left, Back), WallColour);
        Walls.Wall(house, new(Right, Back), new(Right, Far), WallColour);
        Walls.Wall(house, new(Left, Far), new(Right, Far), WallColour, Walls.High);
        foreach (var (x, away, size) in new[] { (-8.4f, 3.4f, 1.2f), (-3.6f, 4.6f, 1.4f), (4.2f, 4.4f, 1.3f), (9.4f, 3.2f, 1.2f) })
            Greenery.Tree(house, x, Far + away, size);
        AddCountdown(house.AddCurtain(room, new(LoungeDoor, 0, Back), 180, Palette.Gold,
            (new(LoungeDoor - Middle.X, Back - Middle.Z), new(Width - 0.3f, Far - Back - 0.3f))));
        return house.Put(FlyingRoof.Model(Width, Far - Back, Palette.Gold), Middle.X, Walls.High, Middle.Z, name: "Roof");
    }

    /// <summary>Adds a countdown to the curtain, which goes by itself once its day has come.</summary>
    static void AddCountdown(SceneObject curtain) => Scenes.Create("Countdown", curtain, made =>
    {
        made.LocalPosition = new(0, 2.9f, 0);
        var board = Labels.Board(made, 460, 120, 0.006f);
        made.Add<NextRoomTimer>(timer =>
        {
            timer.text = Elements.Text(board, "", Style.OnWorld.At(40), wraps: true).Fill();
            timer.fx = Scenes.CreateInactive("Gleam", made, gleam => gleam.AddStream(ParticleLooks.Gleam, 4, flows: true));
        });
    });
}
