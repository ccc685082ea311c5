namespace Quenvar.Art.Carpet;

/// <summary>
/// A couch in one of three lengths that gets clean on the road. Its model hangs turned below the couch's own object, so that people stand
/// before the seat; lumps of foam are the model's only children. Its owner says where foam and water come, and shows the lumps.
/// </summary>
public sealed class CouchView : Component
{
    /// <summary>Size of a cell of the grid on which a couch is cleaned; it is three cells deep.</summary>
    public const float CellSize = 0.4f;

    public const int RowCount = 3;

    /// <summary>What the cloth can look like from place to place.</summary>
    public const int DirtyLook = 0, FoamedLook = 1, CleanLook = 2, WetLook = 3;

    const uint Mud = CarpetDesign.Mud, Soap = 0xEAF6FF;

    /// <summary>Radius and soft rim of a dab, as shares of a cell: neighbours run into each other.</summary>
    const float DabRadiusScale = 1.05f, SoftRimShare = 0.35f;

    const float DriedSharePerSecond = 1.4f, FlashSeconds = 0.45f;

    /// <summary>Cells from end to end and colour of the cloth, for each length of couch.</summary>
    static readonly (int Columns, uint Cloth)[] Kinds = [(4, 0xFFC23A), (6, 0x4FB9E8), (8, 0xFF6F61)];

    static readonly MeshData?[] Models = new MeshData?[Kinds.Length];

    static readonly MeshData Lump = Shape.Model(foam => foam
        .Paint(Palette.White, 0.3f, 0.12f).At(0, 0, 0).Ball(0.25f, 0.8f)
        .Paint(0xF1F8FF, 0.3f, 0.12f).At(0.16f, 0.05f, 0.08f).Ball(0.17f, 0.9f)
        .At(-0.15f, 0.06f, -0.06f).Ball(0.16f, 0.9f), stands: false);

    PaintLayer _clothLayer = null!;
    uint _clothColour;

    public SceneObject Model { get; private set; } = null!;

    /// <summary>How grubby the whole couch looks, from 0, clean, to 1.</summary>
    public float DirtShare { get; set { field = value; UpdateColours(); } }

    /// <summary>How soapy the whole couch looks, from 0, dry, to 1.</summary>
    public float FoamShare { get; set { field = value; UpdateColours(); } }

    public static int CountColumns(int seats) => Kinds[seats - 1].Columns;

    /// <param name="host">The couch's own object.</param>
    /// <param name="seats">One to three.</param>
    public static CouchView Build(SceneObject host, int seats) => host.Add<CouchView>(couch =>
    {
        var (columns, cloth) = Kinds[seats - 1];
        couch.Model = PutClean(host, seats, 180);
        couch._clothColour = cloth;
        couch._clothLayer = new(columns * CellSize, RowCount * CellSize);
        couch.Model.Find<MeshView>()!.Surface = new(couch._clothLayer,
            new(((Rgba)0x6B5138).WithOpacity(0.3f), StainShare: 0.32f), new(((Rgba)0x6B5138).WithOpacity(0.3f), FoamShare: 1), SurfaceLook.Plain,
            new(Rgba.Clear, Wetness: 1));
        for (int row = 0; row < RowCount; row++)
            for (int column = 0; column < columns; column++)
            {
                bool isArm = column == 0 || column == columns - 1;
                float height = row == 0 ? 1.02f : isArm ? 0.72f : 0.58f;
                couch.Model.Put(Lump, (column - (columns - 1) / 2f) * CellSize, height, (row - 1) * CellSize, column * 73 + row * 131,
                    0.9f + (column * 5 + row * 3) % 4 * 0.1f, "Foam").Active = false;
            }
        couch.Soil();
    });

    /// <summary>A couch for two in a single colour, for signs.</summary>
    public static MeshData Miniature => MakeModel(CountColumns(2), 2).Painted(Kinds[2].Cloth);

    /// <summary>Puts down only the model of a couch, clean as it looks at home.</summary>
    public static SceneObject PutClean(SceneObject host, int seats, float yawDegrees = 0)
    {
        var (columns, cloth) = Kinds[seats - 1];
        return host.Put(Models[seats - 1] ??= MakeModel(columns, seats), yawDegrees: yawDegrees, name: "Model").Tint(cloth, Lighten(cloth));
    }

    /// <summary>Makes the couch dirty all over.</summary>
    public void Soil()
    {
        Tweens.Kill(this);
        _clothLayer.BrushLook = DirtyLook;
        _clothLayer.Fill();
        DirtShare = 1;
        FoamShare = 0;
    }

    /// <summary>Lets a look spread over the couch from a place in the world until it fills a cell.</summary>
    public void SpreadLook(Vector3 place, int look, float seconds)
    {
        var local = Model.ToLocal(place);
        var middle = new Vector2(local.X, local.Z);
        Tween.To(this, static () => 0f, radius =>
        {
            _clothLayer.BrushLook = look;
            _clothLayer.Stroke(middle, middle, radius, radius * SoftRimShare);
        }, CellSize * DabRadiusScale, seconds).OnComplete(() => Enabled = true);
    }

    /// <summary>Lets the couch flash white all over for a moment.</summary>
    public void Flash()
    {
        var view = Model.Find<MeshView>()!;
        view.Override(Material.Emission, 0.7f);
        Tween.To(view, static it => it.GetValue(0, Material.Emission).X, static (it, glow) => it.Override(Material.Emission, glow), 0f, FlashSeconds)
            .Ease(Ease.InQuad);
    }

    /// <summary>Dries while anything is wet.</summary>
    protected override void OnFrame()
    {
        if (_clothLayer.GetCoveredShare(WetLook) > 0) _clothLayer.ChangeLook(WetLook, CleanLook, Clock.Delta * DriedSharePerSecond);
        else Enabled = false;
    }

    void UpdateColours() => Model.Tint(TintByState(_clothColour), TintByState(Lighten(_clothColour)));

    uint TintByState(uint colour) => Palette.Mix(Palette.Mix(colour, Mud, DirtShare * 0.12f), Soap, FoamShare * 0.12f);

    static uint Lighten(uint cloth) => Palette.Mix(cloth, Palette.White, 0.55f);

    static MeshData MakeModel(int columns, int seats) => Shape.Model(couch =>
    {
        float width = columns * CellSize, inner = width - CellSize * 1.2f, seat = inner / seats;
        couch.Paint(Palette.WoodDark);
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both) couch.At(x * (width / 2 - 0.16f), 0.07f, z * 0.42f).Box(0.13f, 0.14f, 0.13f, 0.03f, 1);
        couch.Paint(Dye.Main, 0.9f, 0.1f).At(0, 0.28f, 0).Box(width - 0.06f, 0.32f, 1.14f, 0.1f) // base
            .Paint(Dye.Main, 1, 0.1f).At(0, 0.66f, -0.42f, 0, -0.1f).Box(width - 0.1f, 0.72f, 0.32f, 0.14f); // back
        foreach (int side in Sides.Both) couch.At(side * (width / 2 - 0.14f), 0.42f, 0.03f).Box(0.3f, 0.56f, 1.16f, 0.14f); // arms
        for (int i = 0; i < seats; i++)
        {
            float x = (i - (seats - 1) / 2f) * seat;
            couch.Paint(Dye.Main, 1, 0.1f).At(x, 0.46f, 0.12f).Box(seat - 0.02f, 0.2f, 0.86f, 0.09f) // seat cushion
                .At(x, 0.7f, -0.24f, 0, -0.18f).Box(seat - 0.04f, 0.44f, 0.2f, 0.09f) // back cushion
                .Paint(Dye.Trim, 1, 0.1f).At(x, 0.72f, -0.135f, 0, MathF.PI / 2 - 0.18f).Lathe((0, 0.03f), (0.07f, 0)); // button
            for (int dot = 0; dot < 6; dot++)
                couch.At(x + (dot % 3 - 1) * seat * 0.3f, 0.561f, dot / 3 * 0.34f + 0.04f + dot % 2 * 0.1f).Lathe((0, 0.004f), (0.045f, 0));
        }
    });
}
