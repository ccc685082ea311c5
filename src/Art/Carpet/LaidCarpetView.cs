namespace Quenvar.Art.Carpet;

/// <summary>
/// A carpet on its station that rolls open from left to right and closes again.
/// Its owner says when, or how far; what is shown as cloth hangs below <see cref="Sheet"/>.
/// </summary>
public sealed class LaidCarpetView : Component
{
    const float MaxRollRadius = 0.34f, MinRollRadius = 0.1f;

    /// <summary>Seconds to open and to close. Before a carpet is rolled up, one sees for a moment how it has become.</summary>
    const float OpenSeconds = 1.2f, CloseSeconds = 0.8f, LastLookSeconds = 0.4f;

    const float FlashSeconds = 0.5f, FlashBrightness = 0.7f;

    static readonly Rgba Highlight = 0x00FF00;

    static readonly MotionClip[] Clips =
    [
        new("Rest", 1),
        new("Open", OpenSeconds, loops: false, static (player, seconds) =>
            ((LaidCarpetView)player.Target!).OpenShare = Eases.At(Ease.OutCubic, seconds / OpenSeconds)),
        new("Close", CloseSeconds, loops: false, static (player, seconds) =>
            ((LaidCarpetView)player.Target!).OpenShare = 1
                - Eases.At(Ease.InOutQuad, MathF.Max(0, seconds - LastLookSeconds) / (CloseSeconds - LastLookSeconds))),
    ];

    /// <summary>The roll that is left of a carpet while it opens, seen from its back; one unit thick, to be scaled.</summary>
    static readonly MeshData RollModel = Shape.Model(roll =>
    {
        roll.Paint(Dye.Extra, 0.92f, 0.05f).At(0, 0, 0, 0, MathF.PI / 2).Cylinder(0.5f, CarpetModels.Size.Y, 0.02f);
        foreach (int side in Sides.Both)
            foreach (var (ring, dye) in new[] { (0.4f, Dye.Trim), (0.3f, Dye.Extra), (0.2f, Dye.Trim), (0.1f, Dye.Extra) })
                roll.Paint(dye, 1, 0.05f).At(0, 0, side * (CarpetModels.Size.Y / 2 + 0.02f - ring * 0.04f), 0, side * MathF.PI / 2)
                    .Lathe((0, 0), (ring, 0));
    }, stands: false);

    readonly Dictionary<(PixelSource Pattern, bool IsTorn), Surface> _surfaces = [];
    MotionClipPlayer _player = null!;
    SceneObject _roll = null!;
    MeshView _cloth = null!;
    float _openShare;

    /// <summary>Raised when the carpet lies flat, and when it is a roll again.</summary>
    public event Action? OnOpened, OnClosed;

    /// <summary>Holds the part of the carpet that lies flat, and grows with it.</summary>
    public SceneObject Sheet { get; private set; } = null!;

    /// <summary>The layer of the cloth that machines paint on; its places are those of <see cref="Sheet"/>.</summary>
    public PaintLayer Layer => _cloth.Surface!.Layer;

    /// <summary>How far the carpet is open, from 0, rolled up at the left edge, to 1, flat.</summary>
    public float OpenShare
    {
        get => _openShare;
        set
        {
            _openShare = value;
            float thick = float.Lerp(MaxRollRadius, MinRollRadius, value) * 2, distance = value * CarpetModels.Size.X;
            Sheet.Active = value > 0.01f;
            Sheet.LocalScale = new(MathF.Max(value, 0.01f), 1, 1);
            Sheet.LocalPosition = new(CarpetModels.Size.X * (value - 1) / 2, 0, 0);
            _roll.Active = value < 0.99f;
            _roll.LocalScale = new(thick, thick, 1);
            _roll.LocalPosition = new(distance - CarpetModels.Size.X / 2 + thick * 0.3f, thick / 2 + 0.02f, 0);
            _roll.LocalEulerAngles = new(0, 0, distance / thick * -2 / Angles.RadiansPerDegree);
        }
    }

    public static LaidCarpetView Build(SceneObject host, CarpetDesign design, bool isClean) => host.Add<LaidCarpetView>(carpet =>
    {
        carpet.Sheet = host.AddEmpty("Sheet", default);
        carpet._roll = host.Put(RollModel, name: "Roll");
        carpet._cloth = carpet.Sheet.Put(CarpetModels.Carpet, name: "Cloth").Find<MeshView>()!;
        carpet.ShowCarpet(design, isClean);
        carpet.OpenShare = 0;
        carpet._player = host.Add<MotionClipPlayer>(player =>
        {
            player.Clips = Clips;
            player.Target = carpet;
        });
        carpet._player.OnClipEnd += carpet.RaiseClipEnd;
    });

    public void Unroll() => _player.Play("Open");

    public void RollUp() => _player.Play("Close");

    /// <summary>Lets one look of the cloth shine green, from 0 to 1.</summary>
    public void SetHighlight(int look, float strength) => _cloth.Surface!.Cover(look, Highlight.WithOpacity(strength));

    /// <summary>Lets the carpet light up for a moment.</summary>
    public void Flash() =>
        Tween.To(_cloth, static it => it.GetValue(0, Material.Emission).X,
            static (it, glow) => it.Override(Material.Emission, glow), 0f, FlashSeconds).From(FlashBrightness);

    /// <summary>Lays another carpet on the station.</summary>
    public void ShowCarpet(CarpetDesign design, bool isClean, bool isTorn = false)
    {
        _cloth.Surface = _surfaces.FindOrMake((design.Pattern, isTorn), _ =>
            isTorn ? CarpetSurfaces.MakeTorn(design.Pattern) : CarpetSurfaces.MakeDirty(design.Pattern));
        CarpetRoll.Dress(_roll, isClean ? design : design.Dirty);
        if (!isClean) return;
        Layer.BrushLook = CarpetSurfaces.CleanLook;
        Layer.Fill();
    }

    void RaiseClipEnd()
    {
        if (_player.IsIn("Open")) OnOpened.Raise();
        else if (_player.IsIn("Close")) OnClosed.Raise();
    }
}
