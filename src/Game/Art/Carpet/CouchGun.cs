/*
 * Shows a spray gun with a tank and a jet made of a fixed set of beads that are reused. Build puts
 * the gun, the nozzle marker and the hidden beads under the place. Setting Target shows the beads
 * and enables the component, whose OnFrame strings them in an arch from nozzle to target.
 */
using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art.Carpet;

/// <summary>
/// Sprays foam or water on couches from a tank on the back of whoever stands at its own place and faces +z. Its owner says where the jet
/// goes; it flows in every frame while there is a target.
/// </summary>
public sealed class CouchGun : Component
{
    const int Beads = 15;
    const float Pace = 2.2f, Arch = 0.35f;

    static Vector3 Grip => Cleaners.Grip;

    static readonly MeshData Gun = Shape.Model(gun => gun
        .Paint(0xFF9430).At(0, Grip.Y + 0.04f, Grip.Z + 0.08f).Box(0.2f, 0.2f, 0.46f, 0.08f)
        .Bar(new(-0.2f, Grip.Y, Grip.Z), new(0.2f, Grip.Y, Grip.Z), 0.05f)
        .Paint(Palette.White).Bar(new(0, Grip.Y + 0.05f, Grip.Z + 0.3f), new(0, Grip.Y + 0.07f, Grip.Z + 0.62f), 0.05f)
        .Paint(Palette.Navy).At(0, Grip.Y + 0.07f, Grip.Z + 0.68f, 0, MathF.PI / 2).Cylinder(0.1f, 0.14f, 0.03f)
        .Paint(Dye.Main, 1, 0.5f).At(0, Grip.Y + 0.2f, Grip.Z + 0.06f).Ball(0.13f).At(0, 0.9f, -0.3f).Capsule(0.2f, 0.26f)
        .Paint(Palette.White).At(0, 0.9f, -0.3f).Cylinder(0.21f, 0.1f, 0.02f).At(0, 1.26f, -0.3f).Ball(0.08f));

    static readonly MeshData Bead = new Shape(0.6f).Paint(Dye.Main, 1, 0.5f).Ball(0.5f).Build(false);

    readonly SceneObject[] _beads = new SceneObject[Beads];
    float _flow;

    /// <summary>A place in the world, or none.</summary>
    public Vector3? Target
    {
        get;
        set
        {
            // Only a change between some target and none touches the beads, so the owner can move
            // the target in every frame.
            if (field.HasValue != value.HasValue)
                foreach (var bead in _beads) bead.Active = value.HasValue;
            field = value;
            // OnFrame switches the component off when it finds no target, so a new one must switch
            // it on again.
            if (value.HasValue) Enabled = true;
        }
    }

    public SceneObject Nozzle { get; private set; } = null!;

    public static CouchGun Build(SceneObject place, bool isWater) => place.Add<CouchGun>(gun =>
    {
        uint colour = isWater ? 0x4DBDF2u : 0xFF9CC8u;
        place.Put(Gun, name: "Gun").Dyed(colour);
        // Must match the muzzle modelled in Gun, or the jet starts beside it.
        gun.Nozzle = place.Marker("Nozzle", Grip + new Vector3(0, 0.07f, 0.74f));
        for (int i = 0; i < Beads; i++)
        {
            gun._beads[i] = place.Put(Bead, name: "Bead");
            gun._beads[i].Dyed(isWater ? i % 3 == 0 ? 0xC6EEFFu : 0x6CCBF8u : i % 3 == 0 ? 0xFFD3E8u : 0xFFF5FAu);
            gun._beads[i].Active = false;
        }
    });

    protected override void OnFrame()
    {
        if (Target is not { } target) Enabled = false;
        else if (Sight.Has(Position))
        {
            // A share of the gap between two beads. At 1 each bead has reached the next one's
            // starting place, so wrapping to 0 leaves no hole in the jet.
            _flow = (_flow + Clock.Delta * Pace) % 1;
            var from = Nozzle.Position;
            for (int i = 0; i < Beads; i++)
            {
                // Bead 7 at a flow of 0.5 is at 7.5 / 15 = 0.5: halfway, raised by the full 0.35,
                // and 0.21 in scale.
                float along = (i + _flow) / Beads;
                _beads[i].Position = Vector3.Lerp(from, target, along) + new Vector3(0, MathF.Sin(along * MathF.PI) * Arch, 0);
                _beads[i].LocalScale = new(0.13f + along * 0.16f);
            }
        }
    }
}
