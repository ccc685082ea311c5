/*
 * Builds and drives a machine that scrubs a pair of shoes in a round basin. Build puts the static
 * meshes under a host, adds the moving parts and keeps hold of them; the setters then pass their
 * state on to those parts. IsWorking runs the turntable, brushes and bubbles, Level tints body and
 * ring and shows stars, and IsOpen swings the dome. The setters use what Build has stored, so a
 * view has to come from Build.
 */
using static Quenvar.Engine.HullShapes;

namespace Quenvar.Art.Laundry;

/// <summary>
/// Washes a pair of shoes on a turntable between two brushes, under a dome of glass; 1.7 wide, 1.5 deep, facing +z. Its owner says whether it
/// works, how far it has been upgraded and when the dome stands open.
/// </summary>
public sealed class ShoeWasherView : Component
{
    /// <summary>
    /// The basin's middle lies at z = -0.06, a number repeated wherever something is placed in it.
    /// </summary>
    const float RimHeight = 0.92f, BasinRadius = 0.62f, OpenDomeDegrees = -75;

    /// <summary>
    /// One colour for each level. Its length sets the highest level, so it has to match the number
    /// of stars.
    /// </summary>
    static readonly uint[] TrimColours = [Palette.Violet, Palette.Rose, 0xFF8A4C];

    static readonly MeshData Body = Shape.Model(body =>
    {
        // Parts in Dye.Main take the tint of the level. The chain ends in a paint without a shape:
        // that glowing white is for the suds in the loop.
        body.Paint(Palette.Ink).At(0, 0.07f, 0).Box(1.5f, 0.14f, 1.3f, 0.05f) // plinth
            .Paint(Dye.Main).At(0, 0.32f, 0).Box(1.7f, 0.42f, 1.5f, 0.14f) // base
            .Paint(Palette.White).At(0, 0.66f, 0).Box(1.64f, 0.44f, 1.44f, 0.13f) // housing
            .At(0, 0.6f, 0.66f, 0, -0.6f).Box(1.1f, 0.56f, 0.22f, 0.09f) // sloping panel
            .Paint(Dye.Main).At(0, 0.66f, 0.745f, 0, -0.6f).Box(0.98f, 0.46f, 0.08f, 0.035f)
            .Paint(Palette.Yellow).At(-0.66f, 0.74f, 0.7f, 0, 1.2f).Cylinder(0.09f, 0.1f) // knob
            .Paint(Palette.Metal).At(0, RimHeight, -0.06f) // rim of the basin
                .Lathe((BasinRadius - 0.02f, -0.06f), (BasinRadius, 0.02f), (BasinRadius + 0.07f, 0.03f), (BasinRadius + 0.1f, -0.05f))
            .Paint(0x4FC0F8, 0.5f, 0.15f).At(0, RimHeight - 0.02f, -0.06f).Lathe((0, 0), (BasinRadius, 0)) // water
            .Paint(Palette.White, glow: 0.15f);
        for (int i = 0; i < 7; i++)
        {
            // Seven balls of suds in an arc along the front of the basin, from -1.08 to 1.08
            // radians. The middle one, i = 3, has angle 0 and lies at x = 0, z = 0.48; it and the
            // two at the ends are the larger ones.
            var (sin, cos) = MathF.SinCos((i - 3) * 0.36f);
            body.At(sin * 0.54f, RimHeight - 0.02f, cos * 0.54f - 0.06f).Ball(i % 3 == 0 ? 0.1f : 0.075f, 0.8f, 3, 7);
        }
        // Tilted by -0.6 like the panel it lies on; change both together.
        body.At(0, 0.63f, 0.8f, 0, -0.6f, 0, 0.78f).Put(ShoeSignModels.Emblem);
    });

    /// <summary>
    /// Modelled with its back edge near the origin and its middle 0.64 in front, so that turning
    /// the object about x lifts it like a lid on a hinge.
    /// </summary>
    static readonly MeshData Glass = new Shape()
        .Paint(Dye.Main).At(0, 0, BasinRadius + 0.02f) // ring
            .Lathe((BasinRadius - 0.03f, 0.05f), (BasinRadius + 0.03f, 0.05f), (BasinRadius + 0.05f, 0), (BasinRadius - 0.03f, -0.01f))
        .Paint(Palette.Glass, 0.9f, 0.1f, 0.8f).At(0, 0.03f, BasinRadius + 0.02f).Lathe((0, 0.56f), (0.3f, 0.5f), (0.5f, 0.32f), (0.6f, 0)) // dome
        .Paint(Palette.White, glow: 0.5f).At(0.27f, 0.44f, BasinRadius + 0.3f, 0.7f, -0.9f, 0.5f).Box(0.2f, 0.05f, 0.02f, 0.01f, 1) // gleam
        .At(0.4f, 0.32f, BasinRadius + 0.3f, 0.9f, -0.7f, 0.5f).Box(0.06f, 0.05f, 0.02f, 0.01f, 1)
        .Paint(Palette.Yellow, 0.6f).At(0, 0.62f, BasinRadius + 0.02f).Ball(0.08f, 0.8f).Build(stands: false); // knob

    /// <summary>A roller full of bristles, standing on y = 0.</summary>
    static readonly MeshData Brush = SoftShape.Model(brush =>
    {
        Hull roller = Ball(0.3f, 0.21f, 0.3f, 2.6f);
        // Three rollers, 0.21 high and 0.15 apart, overlap into one brush. Each is turned 0.35
        // further, half the distance between two bumps (a full turn / 9 = 0.7), so bumps sit above
        // dips. The 27 steps around give three to each bump; with 9, all would hit the same point
        // of the wave and the roller would come out round.
        for (int i = 0; i < 3; i++)
            brush.Paint(Dye.Main, 1 - i % 2 * 0.14f).At(0, 0.07f + i * 0.15f, 0, i * 0.35f).Cover(Bristles, 3, 27);
        brush.Paint(Palette.White).At(0, 0.5f, 0).Blob(0.1f, 0.12f, 0.1f);

        Vector3 Bristles(float around, float down)
        {
            // Nine waves around, between 0.85 and 1.15 of the roller's width; the height stays as
            // it is.
            float wide = 1 + 0.15f * MathF.Sin(around * 9 * MathF.Tau);
            return roller(around, down) * new Vector3(wide, 1, wide);
        }
    }, stands: false);

    static readonly MeshData Turntable = Shape.Model(table => table.Paint(Palette.White)
        .At(0, -0.02f, 0).Cylinder(0.3f, 0.06f, 0.02f), stands: false);

    /// <summary>
    /// Index 0 must be the turntable, since Table returns its object; the brushes follow.
    /// </summary>
    readonly Turning[] _turningParts = new Turning[3];
    readonly SceneObject[] _stars = new SceneObject[3];
    SceneObject _dome = null!;
    MeshView _body = null!, _ring = null!;
    ParticleEmitter _bubbles = null!;

    /// <summary>Where a pair of shoes stands while it is washed; it turns.</summary>
    public SceneObject Table => _turningParts[0].Object;

    public bool IsWorking
    {
        get;
        set
        {
            // Setting the same value again changes nothing, so the stream of bubbles is only
            // switched when the state changes.
            if (field == value) return;
            field = value;
            foreach (var part in _turningParts) part.IsWorking = value;
            _bubbles.SetFlowing(value);
        }
    }

    /// <summary>How far the machine has been upgraded, from 0 to 2: its colour and stars show it.</summary>
    public int Level
    {
        get;
        set
        {
            // Values out of range are clamped: 5 becomes 2 and shows all three stars, 1 shows the
            // upper two. There is no early return for an equal value, because Build sets 0 on a
            // field that is already 0 and needs the tints and stars applied.
            field = Math.Clamp(value, 0, TrimColours.Length - 1);
            _body.Tint = _ring.Tint = TrimColours[field];
            for (int i = 0; i < _stars.Length; i++) _stars[i].Active = i <= field;
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // A negative angle about x raises the front edge, towards the customer. It overshoots
            // a little on opening, but not on closing, where it would dip into the rim.
            _dome.LocalRotateTo(new Vector3(value ? OpenDomeDegrees : 0, 0, 0), 0.3f).Ease(value ? Ease.OutBack : Ease.InQuad);
        }
    }

    /// <summary>The machine as one model, for its picture.</summary>
    public static MeshData Miniature => new Shape().Put(Body.Painted(TrimColours[0]))
        .At(0, RimHeight, 0.1f, 0.5f, 0, 0, 1.5f).Put(LaundrySupplyModels.Shoes.Painted(Palette.Rose)).Build();

    public static ShoeWasherView Build(SceneObject host) => host.Add<ShoeWasherView>(washer =>
    {
        washer._body = host.Put(Body, name: "Body").Find<MeshView>()!;
        // Set back to the hinge: -0.62 - 0.08 plus the 0.64 within the model gives -0.06, right
        // above the basin.
        washer._dome = host.Put(Glass, 0, RimHeight + 0.04f, -BasinRadius - 0.08f, name: "Dome");
        washer._ring = washer._dome.Find<MeshView>()!;
        washer._turningParts[0] = AddTurningPart(Turntable, 0, 90, Palette.White);
        // The brushes turn against each other. At 0.42 from the middle and at most 0.17 in radius
        // they reach 0.59, just inside the basin's 0.62.
        washer._turningParts[1] = AddTurningPart(Brush, 0.42f, 300, Palette.Rose);
        washer._turningParts[2] = AddTurningPart(Brush, -0.42f, -300, Palette.Yellow);
        washer._bubbles = host.AddEmpty("Bubbles", new(0, RimHeight + 0.5f, 0)).AddStream(ParticleLooks.Bubbles, 3);
        for (int i = 0; i < 3; i++) washer._stars[i] = host.Put(WasherModels.Star, 0.72f, 0.82f - i * 0.17f, 0.73f, name: "Star");
        // Comes last, as it needs the body, the ring and all the stars in place.
        washer.Level = 0;

        Turning AddTurningPart(MeshData model, float x, float degreesPerSecond, uint colour)
        {
            var part = host.Put(model, x, RimHeight, -0.06f, name: "Turning");
            part.Tint(colour);
            return part.Add<Turning>(turning => turning.DegreesPerSecond = degreesPerSecond);
        }
    });
}
