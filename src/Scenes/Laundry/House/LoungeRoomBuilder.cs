using Quenvar.Art.Carpet;
using Quenvar.Art.CarWash;
using Quenvar.Art.Laundry;
using Quenvar.Art.Town;
using static Quenvar.SceneBuilders.LoungePlan;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the last room of all, behind the laundry: a lounge around a golden washing machine, for whoever has everything else.</summary>
static class LoungeRoomBuilder
{
    const uint WallColour = 0x2E9C8C, FloorColour = 0xD59A6A;
    const float WallFaceZ = Back - WallModels.Thickness / 2, Width = Right - Left, DoorwayWidth = LaundryPlan.DoorwayWidth, WasherScale = 1.3f;

    /// <summary>How much of what lies behind the house is seen. Without it the room would be a strip below the upper rim.</summary>
    const float GardenDepth = 3.4f;

    /// <summary>Places seen from what they belong to.</summary>
    static readonly Vector3 BarkeeperBehindBar = new(-0.6f, 0, 0.85f), TableBeforeSofa = new(0, 0, 1.3f);

    /// <summary>The sofas, from which guests look at the washer, and who sits there.</summary>
    static readonly (Vector3 Place, float YawDegrees, uint Colour, Outfit Guest)[] Sofas =
        [(LeftSofaPlace, 165, Palette.Rose, SpecialPeopleOutfits.Starlet), (RightSofaPlace, 195, Palette.Violet, SpecialPeopleOutfits.Maverick)];

    /// <summary>The trophies that are won with the last machine of each room and business. They stand in a row behind the bath.</summary>
    static readonly (BuildingItem For, Func<MeshData> Model, float Size, float Height)[] WinnableTrophies =
    [
        (Buildings.SixthWashingMachine, static () => GarmentModels.Of(ClothItem.TShirt).Hung, 1.05f, 0.56f),
        (Buildings.ShoeMachine3, static () => ShoeModels.PairOf(ShoeCut.Boot, isClean: true), 1.5f, 0),
        (Buildings.SelfWash7, static () => TownModels.Duck, 1.3f, 0.12f),
        (Buildings.CouchRoom, static () => CarpetRoll.CleanRoll, 0.48f, 0),
        (Buildings.CarWashingService3, static () => CarModels.Small.Body, 0.34f, 0),
    ];

    static readonly float[] PilasterXs = [-9.1f, -6.5f, -3.9f, -1.3f, 2.5f, 5.1f, 10.3f];

    /// <summary>The carpet from the door to the washer, with a golden hem.</summary>
    static readonly MeshData Carpet =
        AddCarpet(AddCarpet(new Paving().Paint(Palette.Gold), 0.9f, 0.004f).Paint(LoungeModels.Velvet), 0.78f, 0.008f).Build();

    public static Building Add(SceneObject laundry) => BuildingProps.Add<Building>(Buildings.Lounge, Middle, 0, (room, content) =>
    {
        // Not offered by what comes before it: there is more to reach.
        room.isAvailable = false;
        room.Object.Add<BagRoomOpener>();
        ShowWhenOffered(room);
        room.HideOnceBought(AddHouseAndGetRoof(room));
        var inside = content.AddEmpty("Inside", -Middle);
        inside.AddFloor(Middle, Width, Back - Front).Add<RoomGround>(static ground => ground.Size = new(Width, Back - Front + GardenDepth * 2));
        inside.AddDoorway(new(DoorX, 0, Front), DoorwayWidth, 0.8f);
        inside.Put(Carpet, name: "Carpet");
        AddWasher(inside.AddEmpty("Podium", StagePlace));
        AddBath(inside.AddEmpty("Bath", BathPlace));
        AddBar(inside.AddEmpty("Bar", BarPlace));
        AddTrophies(inside.AddEmpty("Trophies", TrophiesPlace));
        foreach (var (place, yaw, colour, guest) in Sofas) AddSofa(inside.AddEmpty("Seat", place, new(0, yaw, 0)), colour, guest);
        foreach (float x in PilasterXs) inside.PutAt(LoungeModels.Column, new(x, 0, WallFaceZ), 180, name: "Column").BlockGround(0.8f, 0.8f);
        foreach (var (x, z) in new[] { (Left + 0.8f, Back - 0.9f), (Left + 0.8f, Front + 1), (Right - 0.8f, Front + 1) })
            PlantModels.PutPottedPlant(inside, x, z, 1.2f).BlockGround(0.7f, 0.7f);
    }, zonePlace: BuyZonePlace - Middle, parent: laundry);

    /// <summary>Shows the player the room when it comes on sale, as he is far from it by then.</summary>
    static void ShowWhenOffered(Building room) => room.dropZone!.zoneUI.contentGroup!.Add<BuildingShower>(it =>
    {
        it.building = room;
        it.cameras = BusinessBuilder.Shared.cameraHandler;
        it.cam = CameraBuilder.AddCamera(room.dropZone.Object);
        it.cam.Follow = room.dropZone.Object;
    });

    /// <summary>Adds words at the curtain that tell whoever comes too early what the lounge waits for.</summary>
    /// <param name="laundry">The laundry, which holds the sign.</param>
    /// <param name="lounge">The building that the sign is about.</param>
    /// <param name="hall">The part of the hall from which the curtain is seen.</param>
    public static void AddClosedSign(SceneObject laundry, Building lounge, Building hall)
    {
        Scenes.Create("Too early", laundry, made =>
        {
            made.LocalPosition = BuyZonePlace;
            const float depth = 2;
            ZoneProps.AddTrigger(made, DoorwayWidth, depth);
            var words = made.AddEmpty("Words", default);
            ZoneProps.AddName(words, lounge.buildingItem.title, DoorwayWidth, depth, adviseNow: static () => $"First {Advise()}");
            made.Add<CompleteOthersZone>(it =>
            {
                it.actionStartDuration = 0.2f;
                it.canvasTransform = words;
                it.building = hall;
                it.lastBuilding = lounge;
            });
        });
    }

    /// <summary>Says what to do next of all that the lounge waits for, one business after the other.</summary>
    static string Advise()
    {
        if (NextPurchase.AdviseInLaundry() is { } advice) return advice;
        return BuildingUniqueKeyConnection.IsBuildingUnlocked(Buildings.CarpetHouse.id)
            ? $"improve in the carpet shop: {CarpetUpgradeController.FindUnfinished()?.Title}"
            : $"buy: {Buildings.CarpetHouse.title}";
    }

    static Paving AddCarpet(Paving paving, float halfWidth, float height)
    {
        const float bend = Front + 2;
        return paving.Lay(DoorX - halfWidth, Front + 0.2f, DoorX + halfWidth, bend + halfWidth, height)
            .Lay(StagePlace.X - halfWidth, bend - halfWidth, DoorX + halfWidth, bend + halfWidth, height);
    }

    static void AddWasher(SceneObject host)
    {
        host.Put(LoungeModels.Podium, name: "Podium");
        host.BlockGround(3.6f, 3.6f);
        var stand = host.AddEmpty("Golden washer", new(0, LoungeModels.PodiumHeight, 0), new(0, 180, 0));
        stand.LocalScale = new(WasherScale);
        var washer = WasherView.Build(stand);
        foreach (var view in washer.Object.FindAllInChildren<MeshView>(includesInactive: true))
            if (view.Name is "Body" or "Door") view.Tint = Palette.Gold;
        washer.IsWorking = true;
        stand.Put(GoldenCarpet.Crown, 0, 2.02f, -0.35f, scale: 0.6f, name: "Crown");
        foreach (var (x, yaw) in new[] { (-1.75f, 0), (1.75f, 180) })
            host.Put(LockedCurtainBuilder.CurtainHalf, x, 0.1f, WallFaceZ - StagePlace.Z - 0.2f, yaw, name: "Curtain").Tint(LoungeModels.Velvet);
        host.AddEmpty("Gleam", new(0, 1.6f, 0)).AddStream(ParticleLooks.Gleam with { Size = 0.4f, Radius = 1.5f }, 8, flows: true);
    }

    static void AddBath(SceneObject host)
    {
        host.PutAt(LoungeModels.Bath, default, 180, name: "Bath").BlockGround(3.6f, 3.6f);
        foreach (var (x, z, yaw) in new[] { (0.5f, -0.5f, 140), (-0.6f, -0.1f, 200) })
            host.Put(TownModels.Duck, x, 0.5f, z, yaw, name: "Duck").Add<Hovering>();
        host.AddEmpty("Bubbles", new(0, 0.6f, 0))
            .AddStream(ParticleLooks.Bubbles with { Size = 0.2f, EndSize = 0.4f, Radius = 1.2f }, 5, flows: true);
    }

    static void AddBar(SceneObject host)
    {
        host.PutAt(LoungeModels.Bar, default, 180, name: "Bar");
        const float depth = 0.9f;
        float depthToWall = WallFaceZ - BarPlace.Z + depth / 2;
        host.AddGroundBlocker(new(0, 0, (depthToWall - depth) / 2), 3.4f, depthToWall); // nobody would be seen behind it
        host.Put(LoungeModels.Bottles, 0, 0, WallFaceZ - BarPlace.Z, 180, name: "Bottles");
        Figure.Build(host.AddEmpty("Barkeeper", BarkeeperBehindBar, new(0, 180, 0)), Townspeople.Cashier);
        for (int i = -1; i <= 1; i++) host.Put(FurnitureModels.Stool, i * 1.05f, 0, -0.9f, name: "Stool").Tint(Palette.Gold).BlockGround(0.5f, 0.5f);
    }

    static void AddTrophies(SceneObject host) => host.Add<Trophies>(it =>
    {
        const float distance = 0.96f;
        for (int i = 0; i < WinnableTrophies.Length; i++)
        {
            var (building, model, size, height) = WinnableTrophies[i];
            var stand = host.Put(LoungeModels.Pedestal, i * distance, name: "Pedestal").BlockGround(0.8f, 0.8f);
            var cast = stand.Put(LoungeModels.MakeTrophy(model()), 0, LoungeModels.PedestalHeight + height, 0, 195, size, "Trophy");
            var gleam = stand.AddEmpty("Gleam", new(0, LoungeModels.PedestalHeight + 0.4f, 0))
                .AddStream(ParticleLooks.Gleam with { Size = 0.26f }, 1.2f);
            it.trophies.Add(new(building, cast.Find<MeshView>()!, gleam));
        }
    });

    static void AddSofa(SceneObject host, uint colour, Outfit guest)
    {
        const float cushionHeight = 0.6f;
        host.Put(FurnitureModels.Sofa, name: "Sofa").Tint(colour).BlockGround(2.2f, 1);
        Figure.Build(host.AddEmpty("Guest", new(0.4f, cushionHeight - HoldingPoses.SeatHeight, 0.05f)), guest)
            .ClipPlayer.Set("IsSitting", value: true);
        host.PutAt(LoungeModels.Table, TableBeforeSofa, name: "Table").BlockGround(1, 1);
    }

    /// <summary>Adds the house, and returns its roof, which flies off when it opens.</summary>
    static SceneObject AddHouseAndGetRoof(Building room)
    {
        var house = room.Object.AddEmpty("House", -Middle);
        FloorModels.LayBoards(house, Left, Front, LaundryPlan.ColumnCount, RowCount, FloorColour);
        house.AddWall(new(Left, Back), new(Left, Front), WallColour);
        house.AddWall(new(Right, Front), new(Right, Back), WallColour);
        house.AddWall(new(Left, Back), new(Right, Back), WallColour, WallModels.FullHeight);
        foreach (var (x, away, size) in new[] { (-8.4f, 3.4f, 1.2f), (-3.6f, 4.6f, 1.4f), (4.2f, 4.4f, 1.3f), (9.4f, 3.2f, 1.2f) })
            PlantModels.PutTree(house, x, Back + away, size);
        AddCountdown(house.AddOpeningCurtain(room, new(DoorX, 0, Front), 180, Palette.Gold,
            (new(DoorX - Middle.X, Front - Middle.Z), new(Width - 0.3f, Back - Front - 0.3f))));
        return house.Put(FlyingRoofModels.MakeModel(Width, Back - Front, Palette.Gold), Middle.X, WallModels.FullHeight, Middle.Z, name: "Roof");
    }

    /// <summary>Adds a countdown to the curtain, which goes by itself once its day has come.</summary>
    static void AddCountdown(SceneObject curtain) => Scenes.Create("Countdown", curtain, made =>
    {
        made.LocalPosition = new(0, 2.9f, 0);
        var board = Labels.AddBoard(made, 460, 120, 0.006f);
        made.Add<NextRoomTimer>(timer =>
        {
            timer.text = Elements.AddText(board, "", Style.OnWorld.Sized(40), wraps: true).Fill();
            timer.fx = Scenes.CreateInactive("Gleam", made, gleam => gleam.AddStream(ParticleLooks.Gleam, 4, flows: true)).Object;
        });
    });
}
