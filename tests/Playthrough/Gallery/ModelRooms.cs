/*
 * Builds exhibition rooms out of models, people and a camera that stands still. Each public method
 * gives the private Build a length, a floor colour, a wall colour or null for outdoors, and a
 * callback that furnishes the hall. Build lays the surroundings, runs the callback and then places
 * the camera to suit the length. In the callbacks x runs across the picture and z into its depth:
 * the back edge is at half the length, the front edge at minus half, and the camera looks from the
 * negative side.
 */
using Quenvar.Art.Laundry;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Playthrough;

/// <summary>Models at work and in company, seen by the camera of the game from a little nearer.</summary>
static class ModelRooms
{
    const float FacingCameraDegrees = Staging.FacingCameraDegrees, SecondsBeforeOpening = 5;

    public static IEnumerable<float> BuildShoes(LoadedScene scene) => Build(11, 0xFBE9D2, 0xB9A4F0, hall =>
    {
        var slots = ShoeShelfBuilder.Build(At(hall, 0, 4.2f));
        // These two rack slots stay empty here because the customer on the road below puts his
        // dirty shoes into them.
        List<SceneObject> free = [slots[5], slots[12]];
        for (int i = 0; i < slots.Count; i++)
            if (!free.Contains(slots[i])) ShoeModels.PutPair(slots[i], (ShoeCut)(i * 5 % 4), isClean: false);
        // The left washer works with its door shut at level 0, the right one stands open at level
        // 1, so both states are seen side by side.
        for (int i = 0; i < 2; i++)
        {
            var washer = ShoeWasherView.Build(At(hall, i * 2.5f - 1.25f, 1.4f));
            washer.IsWorking = i == 0;
            washer.IsOpen = i == 1;
            washer.Level = i;
            ShoeModels.PutPair(washer.Table, (ShoeCut)i, isClean: true, y: 0.01f);
        }
        slots = ShoeDeskBuilder.Build(At(hall, 0.3f, -1.3f));
        // The four points are entry, rack, desk and exit. The road takes the second and third as
        // its stops, so their order matters.
        ShoeCustomerRoad.Add(hall, free, [slots[3]], new(-8, 0, 3), new(-0.4f, 0, 3), new(0.3f, 0, -2.3f), new(8, 0, -2.3f));
        // Slots 0 to 4 get two layers, 5 to 9 one, and later ones none, as 2 - i / 5 is a
        // whole-number division. Slot 3 is left out because the road delivers the washed pairs
        // there.
        for (int i = 0; i < slots.Count; i++)
            for (int layer = 0; layer < 2 - i / 5 && i != 3; layer++)
                ShoeModels.PutPair(slots[i], (ShoeCut)(i % 4), isClean: true, y: layer * ShoeModels.PairHeight);
        for (int i = 0; i < 3; i++)
        {
            var customer = Townspeople.MakeCustomer(i + 3).With(ShoeModels.GarmentOf((ShoeCut)i, isClean: i != 1));
            // The middle one, in dirty shoes, turns his back to the camera with yaw 0; the others
            // stand at 160 and 200, a little to either side of facing it.
            hall.AddPerson(customer, i * 1.25f - 0.7f, -3.5f, i == 1 ? 0 : 160 + i * 20);
        }
        // The flag sets the pose and Carry adds the shoes; neither does the other's part.
        Carry(hall.AddPerson(Townspeople.MakeWorker(1), -2, -3.2f, 150, "IsCarrying"), isClean: false);
    });

    /// <summary>The same shoes from near.</summary>
    public static IEnumerable<float> BuildPairs(LoadedScene scene) => Build(4.6f, 0xFBE9D2, 0xB9A4F0, hall =>
    {
        for (int i = 0; i < 4; i++)
        {
            hall.AddPerson(Townspeople.MakeCustomer(i + 3).With(ShoeModels.GarmentOf((ShoeCut)i, isClean: true)), i * 0.8f - 1.2f, 1.1f);
            ShoeModels.PutPair(hall, (ShoeCut)i, isClean: true, i * 0.66f - 1, 0, 0, FacingCameraDegrees);
            ShoeModels.PutPair(hall, (ShoeCut)i, isClean: false, i * 0.6f - 0.9f, 0, -0.8f, FacingCameraDegrees);
        }
    });

    public static IEnumerable<float> BuildSelfService(LoadedScene scene) => Build(10, 0xE3F5EE, 0xFFB7C9, hall =>
    {
        for (int i = 0; i < 6; i++)
        {
            // Numbers 0 to 2 make the back row and 3 to 5 the front row, at x -1.9, 0 and 1.9. So
            // number 4, the stuck one, is in the middle of the front, and number 2, the open one,
            // is at the back right.
            float x = (i % 3 - 1) * 1.9f, z = i < 3 ? 3.9f : 0;
            bool isStuck = i == 4;
            var washer = SelfWasherView.Build(At(hall, x, z), SelfServiceStyle.Colours[i % 4]);
            washer.IsWorking = !isStuck && i != 2;
            washer.IsStuck = isStuck;
            washer.IsOpen = i == 2;
            // The open machine gets neither customer nor basket.
            if (i == 2) continue;
            var customer = hall.AddPerson(Townspeople.MakeCustomer(i + 31), x, z - 1.6f, isStuck ? 160 : 10 - i * 5);
            if (isStuck)
            {
                customer.ClipPlayer.Set("StuckRand", 1);
                customer.ClipPlayer.Trigger(FigureClips.Stuck);
                Snore.AddAbove(customer.Sign).Active = true;
                Slap(SlapHandBuilder.Build(customer.Object));
            }
            AddBasket(hall, i, x - 0.75f, z - 1.5f);
        }
        hall.AddPerson(SpecialPeopleOutfits.Slapper, 1.1f, -2.9f, -50);
    });

    /// <summary>Again and again, from both sides.</summary>
    static void Slap(MotionClipPlayer hand)
    {
        int slaps = 0;
        // The callback sits on the parent, since the hand is itself switched on from within it.
        // The first slap comes at once, the next after 1.2 and 2.4 seconds, with the two swings
        // taking turns.
        hand.Object.Parent!.Animate(seconds =>
        {
            if (seconds < slaps * 1.2f) return;
            hand.Object.Active = true;
            hand.Play(SlapHandBuilder.Swings[slaps++ % 2]);
        });
    }

    public static IEnumerable<float> BuildRides(LoadedScene scene) => Build(6.6f, 0xE6E1F4, null, hall =>
    {
        Add(Rides.Hoverboard, Townspeople.MainCharacter, "WithHoverboard", -1, 1.9f, 150);
        Add(Rides.Broom, Townspeople.WomanMainCharacter, "WithBroom", 1, 0.6f, 125);
        Add(Rides.Carpet, Townspeople.BlackMainCharacter, "WithCarpet", -0.4f, -1.6f, 155);

        void Add(Ride ride, Outfit rider, string flag, float x, float z, float yaw)
        {
            // Ride, rider and load all hang below this one object, so they hover together.
            // Anything that should stay on the floor must go below the place instead.
            var host = At(hall, x, z, yaw).AddEmpty("Flight", new(0, ride.LiftHeight, 0));
            host.Add<Hovering>();
            Rides.Put(host, ride);
            host.AddPerson(rider, 0, 0, 0, flag);
            for (int i = 0; i < 3; i++)
                host.PutAt(GarmentModels.Of(ClothItem.Polo).Folded, ride.LoadPlace + Vector3.UnitY * i * 0.1f).Tint(SelfServiceStyle.Colours[i]);
        }
    });

    static void AddBasket(SceneObject hall, int number, float x, float z)
    {
        var basket = hall.Put(SelfWasherView.Basket, x, 0, z, 15 * number);
        // The basket's colour is one entry on from the number, the garments' are zero and two on,
        // so they never share an entry. Number 3 gives basket 0 and garments 3 and 1. The
        // garments' kinds run from 1 to 4, never 0.
        basket.Tint(SelfServiceStyle.Colours[(number + 1) % 4]);
        for (int i = 0; i < 2; i++)
            basket.Put(GarmentModels.Of((ClothItem)(1 + (number + i) % 4)).Dirty, 0, 0.3f + i * 0.1f, 0, 80 * i, 0.7f)
                .Tint(SelfServiceStyle.Colours[(number + i * 2) % 4]);
    }

    public static IEnumerable<float> BuildGifts(LoadedScene scene) => Build(6.6f, 0xFBE9D2, 0x9DD9E8, hall =>
    {
        var box = MysteryBoxView.Build(At(hall, -1, 1.9f, 165));
        Later.InGameTime(SecondsBeforeOpening, box.Open);
        hall.Put(MoneyBagModels.MoneyBag, 0.9f, 0, 1.9f, 180, 1.1f);
        var gloves = hall.Put(GloveModels.Pair, -1, 0.3f, -0.2f, 180);
        gloves.Tint(0xFF6F96);
        gloves.Add<Hovering>();
        hall.AddPerson(SpecialPeopleOutfits.SuperWorker, 1.3f, -1, 215);
    });

    public static IEnumerable<float> BuildGuests(LoadedScene scene) => Build(6.8f, 0xFBE9D2, 0x9DD9E8, hall =>
    {
        RedCarpetBuilder.Build(At(hall, 0.1f, -0.3f, 205));
        hall.AddPerson(SpecialPeopleOutfits.Starlet, 0.3f, 0.1f, 200);
        hall.AddPerson(SpecialPeopleOutfits.Headliner, 1.5f, 1.5f, 200);
        hall.AddPerson(SpecialPeopleOutfits.Maverick, -1.3f, 1.1f, 165);
    });

    public static IEnumerable<float> BuildStray(LoadedScene scene) => Build(5.4f, 0xC9CDE6, null, hall =>
    {
        // Box, umbrella and dog share this place and turn with it; rain and puddles belong to the
        // hall and stay where they are.
        var corner = At(hall, 0.1f, 0.9f, 170);
        corner.Put(StrayCornerModels.Box, name: "Box");
        corner.Put(StrayCornerModels.Umbrella, name: "Umbrella");
        PetFigure.Build(corner.AddEmpty("Dog", new(0, StrayCornerModels.SeatHeight, 0.05f)), PetLooks.Stray);
        StrayCornerModels.AddRain(hall);
        StrayCornerModels.AddPuddle(hall, -1.2f, -0.5f, 20);
        StrayCornerModels.AddPuddle(hall, 1.2f, -1.3f, 200, 0.8f);
        StrayCornerModels.AddPuddle(hall, 1.5f, 2, 90, 0.7f);
        hall.AddPerson(Townspeople.MainCharacter, -0.5f, -1.7f, 15);
    });

    public static IEnumerable<float> BuildSalon(LoadedScene scene) => Build(7, 0xFDE6EE, 0xA6DCCB, hall =>
    {
        Add(SalonModels.Tub, 0xFF9EBB, -0.9f, 2, PetLooks.Fluffy, SalonModels.TubFloorHeight, 150);
        Add(SalonModels.Table, Palette.Teal, 1.3f, 1, PetLooks.Tabby, SalonModels.TableTopHeight, 110);
        hall.AddPerson(Townspeople.MakeWorker(3), 0.4f, 0.4f, 60);

        // The pet hangs below the hall and not below the model, so the height counts from the
        // floor and must be that of the surface it stands on.
        void Add(MeshData model, uint colour, float x, float z, PetLook pet, float height, float yaw)
        {
            hall.Put(model, x, 0, z, 180).Tint(colour);
            PetFigure.Build(hall.AddEmpty("Pet", new(x, height, z), new(0, yaw, 0)), pet);
        }
    });

    /// <summary>Shows a room from its front to its back, where a wall stands or, outdoors, a hedge.</summary>
    static IEnumerable<float> Build(float length, uint floor, uint? wall, Action<SceneObject> fill)
    {
        // As high as it takes for both ends to meet the rims of the picture.
        float back = length / 2, height = (length + 4.7f) / 1.25f;
        Scenes.Create("Hall", build: hall =>
        {
            // Laid from the back edge forwards: for a length of 11 it starts at 5.5 - 19.2 =
            // -13.7, well in front of the room's front edge at -5.5.
            FloorModels.LayTiles(hall, -9.6f, back - 19.2f, 16, 16, (_, _) => floor);
            if (wall is { } colour)
            {
                WallModels.PutWall(hall, new(-9, back), new(9, back), colour, WallModels.FullHeight);
                for (int i = -1; i <= 1; i++) hall.Put(WallModels.Window, i * 2.6f, 1.5f, back - WallModels.Thickness / 2, FacingCameraDegrees);
                // Spread with the camera's height, because a longer room is seen from farther off
                // and shows more to the sides. A length of 11 gives a height of 12.56 and plants
                // about 3.4 from the middle.
                foreach (int side in Sides.Both) PlantModels.PutPottedPlant(hall, side * height * 0.27f, back - 0.7f);
            }
            else
            {
                FloorModels.LayLawn(hall, 0, back + 9, 40, 18.4f);
                for (int i = -2; i <= 2; i++) hall.Put(PlantModels.Planter, i * 2.5f, 0, back + 0.4f, FacingCameraDegrees);
                // The remainder keeps its sign in C#, so tree -1 stands one nearer, tree 1 one
                // farther, and the even ones in line.
                for (int i = -2; i <= 2; i++) PlantModels.PutTree(hall, i * 2.9f + 0.6f, back + 2.4f + i % 2, 1.1f);
            }
            fill(hall);
        });
        // At the default pitch of 45 degrees, the root of two puts the camera exactly one height
        // above the floor and one height in front of the middle. For a length of 11 that is 12.56
        // up, with the middle at z 12.56 * 0.446 - 5.5 = 0.1.
        Staging.AddCamera(new(0, 0, height * 0.446f - back), height * MathF.Sqrt(2));
        // Being an iterator, the method builds nothing until its caller steps through it.
        yield return 1;
    }

    static void Carry(Figure carrier, bool isClean)
    {
        for (int i = 0; i < 3; i++) ShoeModels.PutPair(carrier.Hands, (ShoeCut)i, isClean, y: i * ShoeModels.PairHeight);
    }

    /// <summary>
    /// Children of a place use its turned axes: with the default yaw, a local z of 1 points towards
    /// the camera.
    /// </summary>
    static SceneObject At(SceneObject hall, float x, float z, float yaw = FacingCameraDegrees) =>
        hall.AddEmpty("Place", new(x, 0, z), new(0, yaw, 0));
}
