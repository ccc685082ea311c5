namespace Quenvar.Art.CarWash;

/// <summary>All kinds of cars. Each is made once, at first use: less than 2,000 triangles with its wheels, less than 500 from afar.</summary>
public static class CarModels
{
    const uint Glass = 0x3F5F92, Gleam = 0xA5CDF2, Pale = 0xE4E8F2;

    /// <summary>Factor on how far off cars are still drawn fine: they are large, and seen through a wide lens.</summary>
    const float FineDistanceScale = 2.2f;

    static readonly Lazy<CarModel>
        LazySmall = new(() => Make(cellSize: 0.2f, length: 3, halfTrackWidth: 0.76f, halfWheelbase: 0.86f, wheelRadius: 0.4f, TrimSmall,
            BlendedSolid.Box(1.84f, 0.8f, 3, 0.38f).At(0, 0.76f, 0)
                .With(BlendedSolid.Box(1.66f, 1.2f, 2, 0.44f).Tapered(0.12f, 0.42f).At(0, 1.24f, -0.2f), 0.14f),
            new(0.1f, 1.3f, 1.1f), new(-0.25f, 2, -0.4f), new(-0.5f, 0.8f, 1.6f), new(1, 0.85f, -0.1f))),
        LazyVan = new(() => Make(cellSize: 0.23f, length: 3.6f, halfTrackWidth: 0.8f, halfWheelbase: 1.14f, wheelRadius: 0.42f, TrimVan,
            BlendedSolid.Box(1.96f, 0.9f, 3.6f, 0.36f).At(0, 0.82f, 0)
                .With(BlendedSolid.Box(1.9f, 1.5f, 3.2f, 0.38f).Tapered(0.05f, 0.16f).At(0, 1.45f, -0.16f), 0.2f),
            new(0.4f, 1.3f, 1.8f), new(-0.4f, 2.3f, -0.5f), new(-0.6f, 0.8f, 1.8f), new(1, 1, 0.1f))),
        LazySports = new(() => MakeSports(cellSize: 0.21f, SportsHull, AddHardtop)),
        LazyOpenSports = new(() => MakeSports(cellSize: 0.085f, SportsHull
            .Without(BlendedSolid.Box(3, 2, 2, 0.1f).At(0, 2.03f, -1.02f)) // roof
            .Without(BlendedSolid.Box(1.3f, 1, 1.1f, 0.2f).At(0, 1.05f, -0.5f)), AddSeats));

    /// <summary>The cars that come to be served.</summary>
    public static readonly Lazy<CarModel>[] Street = [LazySmall, LazyVan, LazySports];

    /// <summary>A plaster for dents: a cross of two strips.</summary>
    public static readonly MeshData Plaster = Shape.Model(plaster => plaster
        .Paint(0xF7D9AC).At(0, 0.02f, 0, 0.8f).Tile(0.66f, 0.19f, 0.03f)
        .At(0, 0.04f, 0, 2.3f).Tile(0.66f, 0.19f, 0.03f)
        .Paint(0xE9BE87).At(0, 0.05f, 0, 2.3f).Tile(0.2f, 0.17f, 0.01f), stands: false);

    /// <summary>Where the driver of <see cref="OpenSports"/> sits, behind the wheel.</summary>
    public static readonly Vector3 DriverPlace = new(0.3f, 0.25f, -0.55f);

    public static CarModel Small => LazySmall.Value;
    public static CarModel Van => LazyVan.Value;
    public static CarModel Sports => LazySports.Value;

    /// <summary>The sports car without its roof, for a picture that it fills with its driver. It has no facets, far too dear for the street.</summary>
    public static CarModel OpenSports => LazyOpenSports.Value;

    /// <summary>Models the street's cars on worker threads, for the first of each kind must not hold up the street.</summary>
    public static Task Prepare() => Task.Run(() => Parallel.ForEach(Street, static model => _ = model.Value));

    static BlendedSolid SportsHull => BlendedSolid.Box(1.96f, 0.6f, 3.6f, 0.29f).Tapered(0.1f, 0.05f).At(0, 0.64f, 0)
        .With(BlendedSolid.Box(1.56f, 0.8f, 2, 0.34f).Tapered(0.25f, 0.8f).At(0, 1, -0.3f), 0.2f);

    static CarModel MakeSports(float cellSize, BlendedSolid hull, Action<BlendedShape, BlendedSolid> addCabin) => Make(
        cellSize, length: 3.6f, halfTrackWidth: 0.84f, halfWheelbase: 1.14f, wheelRadius: 0.42f, TrimSports + addCabin, hull,
        new(0.36f, 1.1f, 1.2f), new(0, 1.45f, -0.35f), new(-0.6f, 0.65f, 1.8f), new(1, 0.75f, -0.1f));

    /// <param name="cellSize">Size of the body's facets.</param>
    /// <param name="length">From bumper to bumper.</param>
    /// <param name="halfTrackWidth">From the middle to the wheels at either side.</param>
    /// <param name="halfWheelbase">From the middle to either axle.</param>
    /// <param name="wheelRadius">Radius of the wheels, for which the body is cut out.</param>
    /// <param name="trim">Adds windows, lamps and the like.</param>
    /// <param name="hull">The body before it gets its wings.</param>
    /// <param name="dents">Places near bonnet, roof, bumper and right door, in which dents go.</param>
    static CarModel Make(float cellSize, float length, float halfTrackWidth, float halfWheelbase, float wheelRadius,
        Action<BlendedShape, BlendedSolid> trim, BlendedSolid hull, params Vector3[] dents)
    {
        BlendedSolid RepeatAtWheels(BlendedSolid disc) =>
            disc.At(0, wheelRadius, halfWheelbase).With(disc.At(0, wheelRadius, -halfWheelbase), 0.01f).At(halfTrackWidth, 0, 0).Mirrored();
        var solid = hull
            .With(RepeatAtWheels(BlendedSolid.Wheel(wheelRadius + 0.23f, 0.44f, 0.16f)), 0.14f)
            .Without(RepeatAtWheels(BlendedSolid.Wheel(wheelRadius + 0.03f, 0.6f, 0.04f).At(0.14f, 0, 0)), 0.05f)
            .Without(BlendedSolid.Box(4, 1, 6, 0.1f).At(0, -0.1f, 0), 0.08f);
        var body = ModelPlacing.MakeFineAndCoarse(detail =>
        {
            var shape = new BlendedShape(detail).Paint(Dye.Main, shine: 0.5f).Cover(solid, new(-1.3f, 0.1f, -2.2f), new(1.3f, 2.5f, 2.2f), cellSize);
            trim(shape, solid);
            return AddEnds(shape, length).Build();
        }, FineDistanceScale);
        var footprint = new Footprint(new(-0.85f, 0, -length / 2 + 0.1f), new(0.85f, 0.5f, length / 2 - 0.1f), 0.3f);
        // Beside a finer body than usual one would see the corners of a wheel.
        float wheelDetail = MathF.Max(0.75f, 0.136f / cellSize);
        return new(body.WithFootprints(footprint),
            ModelPlacing.MakeFineAndCoarse(detail => MakeWheel(wheelRadius, detail * wheelDetail), FineDistanceScale), length,
            halfTrackWidth, halfWheelbase, wheelRadius, [.. dents.Select(near => FindDent(solid, near))]);
    }

    static (Vector3, Quaternion) FindDent(BlendedSolid solid, Vector3 near)
    {
        var place = solid.FindNearest(near);
        var outward = Vector3.Normalize(solid.FindSlope(place));
        return (place, Quaternion.Normalize(new(Vector3.Cross(Vector3.UnitY, outward), 1 + outward.Y)));
    }

    /// <summary>Adds bumpers, and a floor that closes the body for the sun.</summary>
    static BlendedShape AddEnds(BlendedShape car, float length)
    {
        var parts = new Shape().Paint(Palette.Ink).At(0, 0.42f, 0, 0, 0, MathF.PI).Tile(1.6f, length - 0.4f);
        if (car.IsFine)
            foreach (int end in Sides.Both) parts.Paint(0xF1F4FB).At(0, 0.46f, end * (length / 2 - 0.03f)).Box(1.6f, 0.22f, 0.24f, 0.11f, 1);
        return car.Put(parts.Build());
    }

    /// <summary>A wheel whose outer side faces +x.</summary>
    static MeshData MakeWheel(float radius, float detail) => new Shape(detail)
        .At(0, 0, 0, 0, 0, -MathF.PI / 2).Paint(0xEDF1FA).Lathe((0, 0.17f), (radius * 0.6f, 0.14f))
        .Paint(0x363B52).Lathe((radius * 0.6f, 0.14f), (radius * 0.94f, 0.13f), (radius, -0.14f)).Build(stands: false);

    static void TrimSmall(BlendedShape car, BlendedSolid body)
    {
        AddWindscreens(car, body, 1.44f, new(1.3f, 0.5f, 0.35f, 0.07f), new(1.2f, 0.42f, 0.35f, 0.06f));
        AddSidePanes(car.Paint(Glass, 0.7f), body, 1.42f, 0.24f, new(0.58f, 0.46f, 0.35f, 0.12f, -0.1f));
        AddSidePanes(car, body, 1.42f, -0.5f, new(0.6f, 0.46f, 0.35f, 0.12f, 0.08f));
        AddFace(car, body, 0.88f, 0.58f, 0.38f, 1);
        AddMirrors(car, 0.98f, 1.16f, 0.62f);
    }

    static void TrimVan(BlendedShape car, BlendedSolid body)
    {
        AddWindscreens(car, body, 1.68f, new(1.52f, 0.66f, 0.3f, 0.04f), new(1.3f, 0.5f, 0.3f, 0.03f));
        AddSidePanes(car.Paint(Glass, 0.7f), body, 1.68f, 0.86f, new(0.7f, 0.6f, 0.3f, 0.06f, -0.06f));
        car.Paint(Pale).Stick(body, new(0, 4, -0.2f), -Vector3.UnitY, new(1.4f, 2.5f, 0.25f), 0.05f);
        AddFace(car, body, 0.94f, 0.62f, 0.36f, 0.5f);
        AddMirrors(car, 1.06f, 1.42f, 1.1f);
    }

    static void TrimSports(BlendedShape car, BlendedSolid body)
    {
        AddWindscreens(car, body, 1.2f, new(1.2f, 0.26f, 0.4f, 0.14f), new(0.9f, 0.13f, 0.4f, 0.12f));
        AddStripes(car, body, 1.2f, 0.76f);
        AddFace(car, body, 0.72f, 0.64f, 0.34f, 0.4f);
        AddMirrors(car, 1, 1, 0.5f);
        if (!car.IsFine) return;
        var wing = new Shape().Paint(Dye.Main, shine: 0.5f).At(0, 1.24f, -1.6f).Box(1.9f, 0.12f, 0.42f, 0.06f, 1);
        foreach (int side in Sides.Both) wing.At(side * 0.6f, 1, -1.54f).Box(0.12f, 0.44f, 0.26f, 0.02f, 1);
        car.Put(wing.Build(stands: false));
    }

    static void AddHardtop(BlendedShape car, BlendedSolid body)
    {
        AddSidePanes(car.Paint(Glass, 0.7f), body, 1.12f, -0.25f, new(1.1f, 0.28f, 0.5f, 0.24f));
        AddStripes(car, body, -0.3f, 0.66f);
    }

    static void AddSeats(BlendedShape car, BlendedSolid body) => car.Put(new Shape()
        .Paint(Pale).At(0, 0.92f, -0.96f, 0, -0.15f).Box(1.1f, 0.6f, 0.2f, 0.09f, 1)
        .Paint(Palette.Ink).At(DriverPlace.X, 0.98f, -0.1f, 0, -1.1f).Lathe((0.13f, 0.03f), (0.2f, 0.03f), (0.2f, -0.03f), (0.13f, -0.03f), (0.13f, 0.03f))
        .Build(stands: false));

    /// <summary>Adds two stripes along the car, seen from above.</summary>
    static void AddStripes(BlendedShape car, BlendedSolid body, float z, float length)
    {
        car.Paint(Pale);
        foreach (float x in new[] { -0.2f, 0.2f }) car.Stick(body, new(x, 4, z), -Vector3.UnitY, new(0.2f, length, 0.25f));
    }

    static void AddWindscreens(BlendedShape car, BlendedSolid body, float height, StickerEdge front, StickerEdge back)
    {
        car.Paint(Glass, 0.7f).Stick(body, new(0, height, 3), -Vector3.UnitZ, front)
            .Stick(body, new(0, height, -3), Vector3.UnitZ, back);
        car.Paint(Gleam, 0.7f).Stick(body, new(front.Width * -0.28f, height, 3), -Vector3.UnitZ,
            new(0.16f, front.Height * 0.7f, 0.3f, 0, 0.5f), 0.05f);
    }

    static void AddSidePanes(BlendedShape car, BlendedSolid body, float height, float z, StickerEdge sticker) => car
        .Stick(body, new(2, height, z), -Vector3.UnitX, sticker)
        .Stick(body, new(-2, height, z), Vector3.UnitX, sticker with { LeanShare = -sticker.LeanShare });

    static void AddMirrors(BlendedShape car, float x, float y, float z)
    {
        if (!car.IsFine) return;
        foreach (int side in Sides.Both)
            car.Put(new Shape().Paint(Dye.Main, shine: 0.5f)
                .At(side * x, y, z).Box(0.3f, 0.2f, 0.16f, 0.08f, 1).Build(stands: false));
    }

    /// <summary>Adds lamps at both ends, a grille and a number plate.</summary>
    static void AddFace(BlendedShape car, BlendedSolid body, float height, float x, float lampWidth, float roundness)
    {
        foreach (int side in Sides.Both)
            car.Paint(0xFFF3C2, glow: 0.2f)
                .Stick(body, new(side * x, height, 3), -Vector3.UnitZ, new(lampWidth, lampWidth * 0.86f, roundness), 0.06f)
                .Paint(0xE8324A).Stick(body, new(side * x, height, -3), Vector3.UnitZ, new(lampWidth * 0.8f, lampWidth * 0.7f, roundness), 0.05f);
        car.Paint(Palette.Ink).Stick(body, new(0, height - 0.04f, 3), -Vector3.UnitZ, new(0.52f, 0.16f, 0.5f), 0.04f)
            .Paint(Pale).Stick(body, new(0, height - 0.04f, -3), Vector3.UnitZ, new(0.52f, 0.16f, 0.5f), 0.04f);
    }
}
