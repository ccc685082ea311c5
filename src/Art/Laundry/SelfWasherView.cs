namespace Quenvar.Art.Laundry;

/// <summary>
/// A washing machine for people who wash for themselves: round, in a colour of its own, with a coin on top that turns while it is at work. 1.5
/// wide, 1.3 deep, facing +z, where its customer stands. Its owner says whether it works, and whether it is stuck.
/// </summary>
public sealed class SelfWasherView : Component
{
    const float LeanRadians = WasherModels.FaceLeanRadians, FacingRadians = MathF.PI / 2 - LeanRadians;

    static readonly MeshData Body = Shape.Model(body => body
        .Paint(Palette.Ink).At(0, 0.07f, 0).Box(1.3f, 0.14f, 1.16f, 0.05f) // plinth
        .Paint(Dye.Main).At(0, 0.76f, -0.34f).Box(1.5f, 1.3f, 0.7f, 0.2f) // back
        .At(0, 0.7f, 0.08f, 0, -LeanRadians).Box(1.5f, 1.22f, 0.74f, 0.22f) // sloping front
        .Paint(Palette.White).At(0, 0.24f, 0.06f).Box(1.54f, 0.26f, 1.3f, 0.12f) // skirting
        .At(0, 0.95f, 0.33f, 0, FacingRadians).Lathe((0.46f, 0.05f), (0.6f, 0.05f), (0.65f, -0.06f)) // rim of the porthole
        .Paint(Palette.Navy).At(0, 0.95f, 0.33f, 0, FacingRadians).Cylinder(0.48f, 0.05f) // drum
        // A hood with the slot for the coin.
        .Paint(Palette.White).At(0, 1.44f, -0.44f).Box(1.54f, 0.22f, 0.56f, 0.1f)
        .Paint(Palette.Ink).At(-0.45f, 1.46f, -0.18f, 0, FacingRadians).Box(0.36f, 0.06f, 0.2f, 0.025f)
        .Paint(Palette.Gold, 0.6f).At(-0.45f, 1.5f, -0.13f, 0, -LeanRadians).Cylinder(0.1f, 0.03f, 0.01f)
        .Paint(Palette.Metal).At(0, 1.56f, -0.44f).Box(0.18f, 0.08f, 0.14f, 0.03f, 1)); // foot of the coin that turns

    static readonly MeshData Lamp = Shape.Model(lamp => lamp.Paint(Dye.Main, 1, 0.8f).Ball(0.085f), stands: false);

    /// <summary>What people bring their clothes in, 0.8 wide, in the view's tint; clothes lie at 0.3.</summary>
    public static readonly MeshData Basket = Shape.Model(basket => basket
        // Walls.
        .Paint(Dye.Main).At(0, 0.2f, 0).Lathe((0.29f, 0.02f), (0.34f, 0.18f), (0.36f, 0.2f), (0.4f, 0.18f), (0.39f, 0.1f), (0.36f, 0.1f),
            (0.28f, -0.2f))
        .Paint(Dye.Main, 0.7f).At(0, 0.22f, 0).Lathe((0, 0), (0.3f, 0)) // bottom
        .Paint(Palette.White).At(0.38f, 0.3f, 0).Box(0.08f, 0.08f, 0.24f, 0.03f) // handles
        .At(-0.38f, 0.3f, 0).Box(0.08f, 0.08f, 0.24f, 0.03f));

    /// <summary>A machine that sells soap in small boxes, 1.2 wide.</summary>
    public static readonly MeshData SoapMachine = Shape.Model(machine =>
    {
        machine.Paint(Palette.Violet).At(0, 1.05f, 0).Box(1.2f, 2.1f, 0.7f, 0.14f) // housing
            .Paint(0xDDF6FF, 0.6f, 0.35f).At(-0.12f, 1.2f, 0.34f).Box(0.82f, 1.3f, 0.06f, 0.03f, 1) // window
            .Paint(Palette.Ink).At(0, 0.3f, 0.35f).Box(0.9f, 0.26f, 0.06f, 0.03f, 1) // flap
            .Paint(Palette.Yellow, 0.4f, 0.2f).At(0.44f, 1.3f, 0.36f).Box(0.16f, 0.3f, 0.06f, 0.02f, 1) // coin slot
            .Paint(Palette.White).At(0, 2.02f, 0.2f).Box(1.24f, 0.3f, 0.5f, 0.1f); // sign
        for (int i = 0; i < 9; i++)
            machine.Paint(Palette.Doors[(i + i / 3) % Palette.Doors.Length]).At((i % 3 - 1) * 0.26f - 0.12f, 0.78f + i / 3 * 0.4f, 0.38f)
                .Box(0.18f, 0.26f, 0.08f, 0.02f, 1);
    });

    Turning _clothes = null!, _coin = null!;
    SceneObject _door = null!;
    MeshView _lamp = null!;
    ParticleEmitter _bubbles = null!;

    public bool IsWorking
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _clothes.IsWorking = value;
            _coin.IsWorking = value;
            _bubbles.SetFlowing(value);
        }
    }

    /// <summary>Whether the machine is stuck, which turns its lamp from green to red.</summary>
    public bool IsStuck
    {
        get;
        set
        {
            field = value;
            _lamp.Tint = value ? Palette.Red : Palette.Green;
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _door.LocalRotateTo(new Vector3(0, value ? WasherModels.OpenDoorDegrees : 0, 0), 0.3f).Ease(value ? Ease.OutBack : Ease.InQuad);
        }
    }

    public static SelfWasherView Build(SceneObject host, uint colour) => host.Add<SelfWasherView>(washer =>
    {
        host.Put(Body, name: "Body").Tint(colour);
        var porthole = host.AddEmpty("Porthole", new(0, 0.97f, 0.35f), new(-LeanRadians / Angles.RadiansPerDegree, 0, 0));
        washer._clothes = porthole.Put(WasherModels.Clothes, name: "Clothes")
            .Add<Turning>(turning =>
            {
                turning.Axis = Vector3.UnitZ;
                turning.DegreesPerSecond = 230;
            });
        porthole.Put(WasherModels.Water, name: "Water").Add<Swaying>(sway => sway.TiltDegrees = 6);
        washer._door = porthole.Put(WasherModels.Door, 0.6f, name: "Door");
        washer._coin = SelfServiceStyle.AddCoin(host, 0, 1.57f, -0.44f);
        washer._lamp = host.Put(Lamp, 0.5f, 1.56f, -0.42f, name: "Lamp").Find<MeshView>()!;
        washer._bubbles = host.AddEmpty("Bubbles", new(0, 1.5f, 0)).AddStream(ParticleLooks.Bubbles, 2);
        washer.IsStuck = false;
    });
}
