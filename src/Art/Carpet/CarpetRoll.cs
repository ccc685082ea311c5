namespace Quenvar.Art.Carpet;

/// <summary>What carpets look like, and the colour by which each kind of carpet is known on counters, chairs and stations.</summary>
public static class CarpetRoll
{
    /// <summary>Size of a rolled carpet, which lies along x on y = 0.</summary>
    public const float RollLength = 1.7f, RollHeight = 0.4f;

    public static readonly CarpetDesign[] Designs =
    [
        new(0xE5484D, 0x2B4A8C, 0xFFD08A, CarpetPatterns.Medallion), new(0x2AAFA6, 0xF9A24A, Palette.Cream, CarpetPatterns.Sunrise),
        new(0x8A73E0, 0xF27FB2, Palette.Cream, CarpetPatterns.Daisies), new(0x4DBD7C, 0xF6844C, Palette.Cream, CarpetPatterns.Tiles),
    ];

    public static readonly CarpetDesign Golden = new(0xFFC42E, 0xF29A1F, 0xFFF0B8, CarpetPatterns.Royal);

    public static readonly MeshData CleanRoll = ModelPlacing.MakeFineAndCoarse(detail => MakeRollShape(detail)
        .Paint(Palette.White).At(0, RollHeight / 2, 0, 0, 0, MathF.PI / 2)
            .Lathe((RollHeight / 2 + 0.015f, 0.06f), (RollHeight / 2 + 0.015f, -0.06f)) // ribbon with a bow
        .At(-0.09f, RollHeight + 0.02f, 0, 0, 0, 0.4f).Ball(0.1f, 0.6f, 4, 6)
        .At(0.09f, RollHeight + 0.02f, 0, 0, 0, -0.4f).Ball(0.1f, 0.6f, 4, 6).Build());

    static readonly MeshData DirtyRoll = ModelPlacing.MakeFineAndCoarse(detail =>
    {
        var roll = MakeRollShape(detail);
        int stains = detail < 1 ? 5 : 8;
        for (int i = 0; i < stains; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.9f % 2.4f - 1.3f);
            roll.Paint(i % 2 == 0 ? 0x5E4636u : 0x7A6045u, 0.05f).At(((i + 0.5f) / stains - 0.5f) * 1.5f, 0.2f + cos * 0.155f, sin * 0.155f)
                .Ball(0.07f + i % 3 * 0.02f, 1, detail < 1 ? 3 : 5, detail < 1 ? 5 : 8);
        }
        return roll.Build();
    });

    public static uint KindColourOf(CarpetCustomerType kind) => kind switch
    {
        CarpetCustomerType.Vip => 0xFFC640, CarpetCustomerType.Bug => 0x45A83A, CarpetCustomerType.Repair => 0x8F68EC, _ => 0x5CC9EE,
    };

    /// <summary>Colours of a rolled carpet of which nobody has seen the pattern yet: they tell where it belongs.</summary>
    public static CarpetDesign RolledDesignOf(CarpetCustomerType kind) => Designs[0] with
    {
        Ground = Palette.Mix(KindColourOf(kind), CarpetDesign.Mud, 0.2f), Band = Palette.Mix(Palette.Cream, CarpetDesign.Mud, 0.2f),
        Line = KindColourOf(kind),
    };

    public static SceneObject PutRoll(this SceneObject parent, CarpetDesign design, bool isClean)
    {
        var roll = parent.Put(isClean ? CleanRoll : DirtyRoll, name: "Roll");
        Dress(roll, design);
        return roll;
    }

    public static void Dress(SceneObject carpet, CarpetDesign design) => carpet.Tint(design.Ground, design.Band, design.Line);

    /// <summary>A rolled carpet. Bands and rings are drawn on the outside only: that says "carpet" from afar.</summary>
    static Shape MakeRollShape(float detail)
    {
        const float radius = RollHeight / 2;
        var roll = new Shape(MathF.Max(detail, 0.6f)).Paint(Dye.Main, 1, 0.08f).Roller(0, radius, 0, radius, RollLength, 0.02f);
        foreach (int side in Sides.Both)
        {
            roll.Paint(Dye.Trim, 1, 0.08f).At(side * 0.71f, radius, 0, 0, 0, MathF.PI / 2).Lathe((radius + 0.01f, 0.12f), (radius + 0.01f, -0.12f));
            foreach (var (ring, dye) in new[] { (0.165f, Dye.Extra), (0.125f, Dye.Trim), (0.085f, Dye.Extra), (0.045f, Dye.Trim) })
                roll.Paint(dye, 1, 0.08f).At(side * (RollLength / 2 + 0.02f - ring * 0.1f), radius, 0, 0, 0, -side * MathF.PI / 2)
                    .Lathe((0, 0), (ring, 0));
        }
        return roll;
    }
}
