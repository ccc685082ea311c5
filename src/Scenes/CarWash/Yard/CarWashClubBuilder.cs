/*
 * Sets the club and the way to it into the car wash yard and hands the finished pieces to the
 * game's own components. AddBar comes first, because AddKeyPlaces and Add both take the bar it
 * returns. AddKeyPlaces gives the key spawners of services and sections their drop points, but
 * only once the scene is built. Add lays the ground, builds the house, puts up the payment zone
 * and then fills one NitroClub, for which AddParty and AddFilm supply the party and the
 * introduction. Prefabs, player and camera handler come from BusinessBuilder.Shared, which must
 * hold them when they are read.
 */
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the club behind the street, the way there, its keys, and the film that presents it.</summary>
static class CarWashClubBuilder
{
    /// <summary>
    /// The places in AddParty are centred for five guests on the roof, with x from -3.8 to 3.8 in
    /// steps of 1.9. Another count needs another offset, or the row stands off the middle.
    /// </summary>
    const int GuestCount = 5, WaitingGuestCount = 3;
    const float SignScale = 1.3f, KeyRadius = 0.3f, FilmFieldOfViewDegrees = 50;

    /// <summary>Place and size of the bar that counts keys, below the counters.</summary>
    const float BarTop = 330, BarLeft = 70, BarWidth = 330, BarHeight = 64;

    /// <summary>
    /// x of the points on the film's road, and on the camera's beside it: the camera sees the car's face, and the club when both get there.
    /// </summary>
    static readonly float[] FilmRoadXs = [-28, -12, 5, 21], CameraRoadXs = [-20, -8.4f, 5.6f, 17];

    /// <summary>
    /// Only y and z of CameraRoadPlace count, since PutOnRoad replaces x with that of each bend.
    /// PrizePlace is used whole, in the yard's coordinates.
    /// </summary>
    static readonly Vector3 CameraRoadPlace = new(0, 2.8f, 7.7f), PrizePlace = new(-1.35f, 0, 16.4f);

    public static readonly Template<NitroClubKey> Key = new("Key", made =>
    {
        made.Layer = NitroKeyLayer.Number;
        made.Put(CarWashBoostModels.Key, name: "Look").Add<Turning>(turning =>
        {
            turning.DegreesPerSecond = 90;
            turning.IsWorking = true;
        });
        made.Add<SphereCollider>(it =>
        {
            it.Radius = KeyRadius;
            // Raised by its own radius, so that the sphere rests on the key's origin instead of
            // reaching below it.
            it.Centre = Vector3.UnitY * KeyRadius;
            it.IsTrigger = true;
        });
        return made.Add<NitroClubKey>(key => key.currency = Currencies.NitroKey);
    });

    public static readonly Template<ParticleEmitter> KeyCheer = new("Key cheer", made => made.AddBurst(ParticleLooks.Gleam, 24));

    /// <summary>Adds the bar that says how many keys there are. It comes with each of them.</summary>
    public static NitroClubProgressBar AddBar(SceneObject yard)
    {
        var layer = Elements.AddLayer("Keys", Windows.HudSortingOrder, yard).Object;
        // Offsets lead to the middle of the bar, and y is negative going down: 70 + 165 = 235 and
        // -330 - 32 = -362, so the bar spans 70 to 400 across and 330 to 394 down.
        var whole = Elements.AddHolder(layer, "Bar").Place(Anchor.TopLeft, BarLeft + BarWidth / 2, -BarTop - BarHeight / 2, BarWidth, BarHeight);
        var bar = Gauges.AddBar(whole.Object, Style.Yellow, "0/0", BarHeight);
        bar.Ground.Fill();
        Elements.AddIcon(whole.Object, Currencies.NitroKey.icon, isSticker: true).Place(Anchor.Left, -10, 0, 96, 96);
        return layer.Add<NitroClubProgressBar>(it =>
        {
            // The group is on the holder and not on the layer that carries the component, so it
            // takes in ground, text and icon together.
            it.canvasGroup = whole.Object.Add<UiGroup>();
            it.fillText = bar.Text;
            it.progressBar = bar.Fill;
            it.nitroKeyCurrency = Currencies.NitroKey;
        });
    }

    /// <summary>Lets keys of the club fall round whoever has just bought what they come with, so near that he takes them all.</summary>
    /// <param name="yard">The car wash, with all that is sold.</param>
    /// <param name="bar">The bar that counts the keys.</param>
    public static void AddKeyPlaces(SceneObject yard, NitroClubProgressBar bar)
    {
        const int keyCount = 6;
        const float keyDistance = 1.3f;
        // Waits for the whole scene, so that services and sections added after this call get their
        // spawners filled too. Inactive ones are searched as well, or what isn't active yet would
        // be left without bar and drop points.
        yard.Scene.WhenBuilt(() =>
        {
            foreach (var service in yard.FindAllInChildren<CarService>(includesInactive: true)) Add(service.nitroKeySpawner, service.Object);
            foreach (var section in yard.FindAllInChildren<ServiceSection>(includesInactive: true)) Add(section.nitroKeySpawner, section.Object);
        });

        void Add(NitroKeySpawner spawner, SceneObject host)
        {
            spawner.prefabs = BusinessBuilder.Shared.prefabContainer;
            spawner.progressBar = bar;
            spawner.spawnPoint = host;
            // The points are children of the host, so the ring lies round the buy zone of that
            // very service or section.
            spawner.dropPoint = [.. Enumerable.Range(0, keyCount).Select(i => host.AddEmpty("Key", GetPlace(i)))];
        }

        static Vector3 GetPlace(int number)
        {
            // Spreads the keys evenly over a full turn, 60 degrees apart for six. Number 0 lies at
            // (0, 1.3) in x and z from the zone's middle, number 1 at about (1.13, 0.65).
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / keyCount);
            return BuyZonePlace + new Vector3(sin, 0, cos) * keyDistance;
        }
    }

    /// <param name="yard">The car wash.</param>
    /// <param name="bar">The bar that counts the keys.</param>
    /// <param name="cars">The cars that make way for the film.</param>
    /// <param name="yardMusic">The music that is heard away from the club.</param>
    public static void Add(SceneObject yard, NitroClubProgressBar bar, CarTracker cars, SoundSource yardMusic)
    {
        AddGround(yard);
        var house = ClubHouseBuilder.Build(yard.AddEmpty("Club", ClubPlace));
        var sign = yard.AddEmpty("Club sign", ClubZonePlace);
        // The payment zone hangs below the sign and grows with it. The club door stands at the
        // same place as an object of its own, so its scale stays 1.
        sign.LocalScale = new(SignScale);
        var zone = PaymentProps.AddPaymentZone<NitroPaymentZone>(
            sign.AddEmpty("Zone", default), "Club", PaymentProps.GetCurrencies(LaundryRemoteConfig.Current.nitroOpeningCost, Currencies.NitroKey));
        // Worked out anew at each call, so the advice follows what the player owns. It is null
        // when he can pay already, or when no purchase that brings keys is found.
        zone.FindInChildren<ZoneName>(includesInactive: true)!.adviseNow =
            () => !((IForSale)zone).CanPay && NextPurchase.FindBuilding(BringsKeys) is { } title ? $"Keys come with: {title}" : null;
        yard.AddEmpty("Club door", ClubZonePlace).Add<NitroClub>(club =>
        {
            club.progressBar = bar;
            club.paymentZone = zone;
            // Payment and prize money have separate save keys, Club here and ClubMoney in
            // AddParty, so that neither overwrites the other.
            club.paymentHolder.saveID = CarWashSaveKeys.Club;
            club.party = AddParty(yard, club.Object, house, yardMusic);
            // Fills in all of the introduction but the cars, which only this method knows and sets
            // next.
            AddFilm(yard, club.introductionEffect);
            club.introductionEffect.cars = cars;
        });
    }

    /// <summary>
    /// A building missing from the table counts as 0 and so brings no keys.
    /// </summary>
    static bool BringsKeys(Building building) => LaundryRemoteConfig.Current.nitroClubSpawnConfigs.GetValueOrDefault(building.buildingItem.id) > 0;

    /// <summary>Adds the way over the crossing, between two boxes of plants, to the lawn before the house.</summary>
    static void AddGround(SceneObject yard)
    {
        const float streetFront = Back + 1.4f, lawnFront = ExitStreetZ + StreetWidth / 2, houseFront = 18,
            doorstep = houseFront - 0.8f; // nearer people would stand in the shutter, and behind the club's name
        const int columns = 7, rows = 4;
        // Half a row lies behind the house front: four rows begin 3.5 tiles before z 17.9 and end
        // half a tile past it, so no gap shows at the wall. Half the columns are taken off x to
        // centre the tiles on the club.
        FloorModels.LayTiles(yard, ClubPlace.X - columns * FloorModels.TileSize / 2, houseFront - 0.1f - (rows - 0.5f) * FloorModels.TileSize,
            columns, rows, static (_, _) => 0xCFC0F6);
        // Each strip overlaps the one before by 0.1, and the first reaches as far into the yard.
        // If they only met edge to edge, the way could break at a seam.
        AddFloor(Back - 0.1f, streetFront + 0.1f, 1.4f, ClubCrossingX);
        AddFloor(streetFront, lawnFront + 0.1f, 3, ClubCrossingX);
        AddFloor(lawnFront, doorstep, 11.6f, ClubPlace.X);

        void AddFloor(float front, float back, float width, float x) => yard.AddFloor(new(x, 0, (front + back) / 2), width, back - front);
    }

    static NitroClubParty AddParty(SceneObject yard, SceneObject door, ClubHouseParts house, SoundSource yardMusic)
    {
        // Hangs below the party, as do the ropes and waiting guests, so that the shutter and party
        // objects handed over cover the whole scene.
        var roof = house.Party.AddEmpty("Roof", new(0, ClubHouseBuilder.RoofHeight + 0.05f, 0));
        for (int i = 0; i < GuestCount; i++)
        {
            // Odd guests stand at z 0.6 and even ones at -1.2, which makes two staggered rows.
            var host = roof.AddEmpty("Guest", new(i * 1.9f - 3.8f, 0, i % 2 * 1.8f - 1.2f), new(0, 180, 0));
            // Dancers take customers 40 to 44 and waiting guests 50 to 52, so no number is used
            // twice.
            Figure.Build(host, Townspeople.MakeCustomer(i + 40)).ClipPlayer.Trigger("Dancing");
        }
        RedCarpetBuilder.PutRopes(house.Party.AddEmpty("Ropes", new(0, 0, -5.2f)));
        for (int i = 0; i < WaitingGuestCount; i++)
            Figure.Build(house.Party.AddEmpty("Waiting guest", new(-1.8f, 0, -4 - i * 1.1f)), Townspeople.MakeCustomer(i + 50));
        var prize = CarWashBayProps.AddMoney<OneTimeMoneyPrize>(yard, PrizePlace, "", it => it.Key = CarWashSaveKeys.ClubMoney);
        return door.Add<NitroClubParty>(it =>
        {
            it.shutter = house.Shutter;
            it.party = house.Party;
            it.prize = prize;
            it.player = BusinessBuilder.Shared.playerMovement;
            it.yardMusic = yardMusic;
            it.music = SoundBuilder.AddMusic(door);
            it.music.Clip = SoundTable.FindMusic("Club");
            it.music.IsLoop = true;
        });
    }

    static void AddFilm(SceneObject yard, NitroClubIntroductionEffect film) => Scenes.Create("Film", yard, made =>
    {
        // The car stays an empty, inactive object until makeCar fills it. Road and camera need
        // only the object, so they can be tied to it at once.
        var car = Scenes.CreateInactive("Car", made);
        film.makeCar = () =>
        {
            var view = CarView.Build(car, CarModels.OpenSports, Palette.Violet);
            view.ShowLook(CarView.CleanLook);
            Figure.Build(view.Shell.AddEmpty("Driver", CarModels.DriverPlace), Townspeople.Student).ClipPlayer.Set("IsSitting", value: true);
        };
        film.splineController = PutOnRoad(car, new(0, 0, FilmLaneZ), FilmRoadXs);
        var camera = made.AddEmpty("Camera", default);
        film.cameraTrack = PutOnRoad(camera, CameraRoadPlace, CameraRoadXs);
        // The camera is aimed by LookAt below. If it also turned along its road, the two would
        // disagree about where it looks.
        film.cameraTrack.FacesForward = false;
        film._virtualCamera = camera.Add<CameraShot>(shot =>
        {
            shot.LookAt = car;
            shot.LookAtOffset = Vector3.UnitY * 1.2f;
        });
        film.fieldOfViewDegrees = FilmFieldOfViewDegrees;
        film.nitroAudioSource = made.Add<SoundSource>(source =>
        {
            source.Group = SoundGroup.SadEffect;
            source.Clip = SoundTable.FindMusic("Club");
        });
        film.engineSound = Scenes.Create("Engine", made).Add<SoundSource>(source =>
        {
            source.Group = SoundGroup.SadEffect;
            source.Clip = SoundTable.FindSound("EngineRev");
        });
        // The near edge of the street, half a width before its middle. The lawn in AddGround
        // begins at the opposite edge.
        film.streetFrontZ = ExitStreetZ - StreetWidth / 2;
        film.enginePlayPoints = [new(0.02f), new(0.35f), new(0.6f)];
        film.cinematicEffect = BusinessBuilder.Shared.cinematicEffect;
        film.canvasFader = BusinessBuilder.Shared.canvasFader;
        film.cameras = BusinessBuilder.Shared.cameraHandler;

        SplineFollower PutOnRoad(SceneObject rider, Vector3 roadPlace, float[] bendXs)
        {
            // Points are added in the order of the given xs, which rise, so car and camera both
            // travel to the right. As y and z stay the same, the road is straight.
            var road = Scenes.Create("Road", made).Add<Spline>();
            foreach (float x in bendXs) road.Points.Add(made.AddEmpty("Bend", roadPlace with { X = x }));
            return rider.Add<SplineFollower>(follower => follower.Spline = road);
        }
    });
}
