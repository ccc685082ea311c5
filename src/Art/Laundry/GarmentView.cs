using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Art.Laundry;

/// <summary>
/// One garment as it is drawn, with one colour in all its looks. Starts with none shown; the first child of the dirty and of the hung look is
/// an effect that plays when it is switched on.
/// </summary>
public sealed class GarmentView : ClothModel
{
    /// <summary>How a folded garment is turned at rest: ordinary ones were sewn lying on their side, those of VIPs on their back.</summary>
    static readonly Vector3 RestAngles = new(0, 180, 90), VipRestAngles = new(270, 270, 0);

    /// <summary>Cloth and trimmings that go together. The first four are those of the garments in their order.</summary>
    static readonly (Material Cloth, Material Trim)[] Colours =
    [
        MakeMaterials(0x3D7BEE), MakeMaterials(0xFF5C95), MakeMaterials(Palette.Gold, 1), MakeMaterials(0x9566F0),
        MakeMaterials(0x2FC4A8), MakeMaterials(Palette.Dirty), MakeMaterials(0x58B8F5, 1), MakeMaterials(0x7CCB5A),
    ];

    static readonly (Material Cloth, Material Trim) VipColours = MakeMaterials(0x5B3FB8);

    static readonly Dictionary<(ClothItem, bool), MeshData> Parcels = [];

    static int s_tossedCount;

    MeshView[] _cloth = [];
    bool _isVip;

    /// <summary>
    /// Which of its colours the garment has, at first the one that its kind is known by. Those of VIPs have colours of their own and keep them.
    /// </summary>
    public override int Colour
    {
        get;
        set
        {
            field = value;
            foreach (var view in _cloth) SetColours(view, _isVip ? VipColours : Colours[value % Colours.Length]);
        }
    }

    /// <summary>Hangs every kind of garment below a piece of cloth, which shows one of them.</summary>
    public static void AddGarments(ClothController cloth, bool isVip = false)
    {
        for (var kind = ClothItem.Pants; kind <= ClothItem.TShirt; kind++)
            Scenes.CreateInactive(kind.ToString(), cloth.Object, made => cloth.clothes.Add(Build(made, kind, isVip)));
    }

    public static ClothModel Build(SceneObject garment, ClothItem kind, bool isVip = false)
    {
        var model = GarmentModels.Of(kind, isVip);
        var rest = isVip ? VipRestAngles : RestAngles;
        MeshView hung = null!, ironed = null!, dirty = null!;
        return garment.Add<GarmentView>(cloth =>
        {
            cloth.clothItem = kind;
            cloth.hanged = Scenes.CreateInactive("Hanged", garment, made =>
            {
                OneShotEffect.AddTo(made, ParticleLooks.Gleam, 7, 0);
                hung = DrapedCloth.Build(made, model.Hung);
            });
            cloth.ironed = Scenes.CreateInactive("Ironed", garment, made =>
            {
                made.LocalEulerAngles = rest;
                ironed = made.Show(Parcels.FindOrMake((kind, isVip), _ => GarmentModels.MakeParcelFor(model, rest)));
            });
            cloth.dirty = Scenes.CreateInactive("Dirty", garment, made =>
            {
                // Each lies a little differently, so that a heap looks tossed.
                made.LocalEulerAngles = new(0, s_tossedCount++ * 47 % 70 - 35, 0);
                dirty = made.Show(model.Dirty);
                OneShotEffect.AddTo(made, ParticleLooks.Dust, 5, 0.1f);
            });
            cloth._cloth = [hung, ironed, dirty];
            cloth._isVip = isVip;
            cloth.Colour = (int)kind - 1;
        });
    }

    static void SetColours(MeshView view, (Material Cloth, Material Trim) colours)
    {
        view.Material = colours.Cloth;
        view.SetMaterial(1, colours.Trim);
    }

    static (Material, Material) MakeMaterials(uint cloth, float paleness = 0.55f) =>
        (new("Cloth") { Colour = cloth }, new("Trim") { Colour = Palette.Mix(cloth, Palette.White, paleness) });
}
