using PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;
using Quenvar.Art.Carpet;
using Quenvar.Art.CarWash;
using Quenvar.Art.Laundry;

namespace Quenvar.Content;

/// <summary>How the pieces that are carried and stored are made, and what they look like.</summary>
public static class Pieces
{
    /// <summary>The note that flies to the counter when money is taken, alone or as one of many from a pile.</summary>
    public static readonly Template<UiImage> FlyingNote = MakeFlyingNote(80), SmallFlyingNote = MakeFlyingNote(30);

    public static readonly Template<ResourceItem>
        MoneyNote = new("Note", piece => MakeNote<LaundryMoney>(piece, Currencies.Money)),
        CarpetNote = new("Carpet note", piece => MakeNote<CarpetMoney>(piece, Currencies.CarpetMoney)),
        CarWashNote = new("Car wash note", piece => MakeNote<CarWashMoney>(piece, Currencies.CarWashMoney)),
        DirtyCloth = new("Dirty cloth", piece => MakeCloth(piece, Currencies.DirtyCloth, ClothType.Dirty)),
        CleanCloth = new("Clean cloth", piece => MakeCloth(piece, Currencies.CleanCloth, ClothType.Ironed)),
        DirtyVipCloth = new("Star's dirty cloth", piece => MakeCloth(piece, Currencies.DirtyCloth, ClothType.Dirty, isVip: true)),
        CleanVipCloth = new("Star's clean cloth", piece => MakeCloth(piece, Currencies.CleanCloth, ClothType.Ironed, isVip: true)),
        DirtyShoes = new("Dirty pair", piece => MakePair(piece, Currencies.DirtyShoes, isClean: false)),
        CleanShoes = new("Clean pair", piece => MakePair(piece, Currencies.CleanShoes, isClean: true));

    /// <summary>Rolled carpets, by the kind of customer who brings them.</summary>
    public static readonly Template<ResourceItem>[]
        DirtyCarpets = MakeCarpets("Dirty carpet", static kind => Currencies.DirtyCarpets[kind], isClean: false),
        CleanCarpets = MakeCarpets("Clean carpet", static kind => Currencies.CleanCarpets[kind], isClean: true);

    public static readonly Template<ResourceItem> PaperRoll = new("Roll", piece =>
    {
        var view = piece.Show(CarWashModels.PaperRoll);
        return piece.Add<ResourceItem>(item =>
        {
            item.currency = Currencies.ToiletPaper;
            item.model = view;
            item.useCustomItemSize = true;
            item.itemSize = new(0.4f, 0.3f, 0.4f);
        });
    });

    /// <summary>
    /// Makes a note. Money trays count by the value of T; the value of the item beside it, by which piles count, comes from the configuration.
    /// </summary>
    static ResourceItem MakeNote<T>(SceneObject piece, Currency currency) where T : MoneyPiece, new()
    {
        var view = piece.Show(MoneyModels.Note);
        piece.Add<T>(money =>
        {
            money.currency = currency;
            money.value = 1;
            money.PrefabUI = FlyingNote;
        });
        return piece.Add<ResourceItem>(item =>
        {
            item.currency = currency;
            item.isEconomyCurrency = true;
            item.model = view;
        });
    }

    static Template<ResourceItem>[] MakeCarpets(string name, Func<int, Currency> currencyOf, bool isClean) =>
    [
        .. Enum.GetValues<CarpetCustomerType>().Select(kind => new Template<ResourceItem>(name, piece =>
        {
            var roll = piece.PutRoll(CarpetRoll.RolledDesignOf(kind), isClean);
            return piece.Add<ResourceItem>(item =>
            {
                item.currency = currencyOf((int)kind);
                item.carpetCustomerType = kind;
                item.model = roll.Find<MeshView>();
                item.useCustomItemSize = true;
                item.itemSize = new(CarpetRoll.RollLength, CarpetRoll.RollHeight, CarpetRoll.RollHeight);
            });
        })),
    ];

    /// <summary>Makes a piece of clothing. It holds all garments, so that a machine can turn one out as it came in.</summary>
    static ResourceItem MakeCloth(SceneObject piece, Currency currency, ClothType type, bool isVip = false)
    {
        var cloth = piece.Add<ClothController>();
        GarmentView.AddGarments(cloth, isVip);
        foreach (var model in cloth.clothes) model.ChangeClothType(type, showsParticles: false);
        var follower = piece.Add<SplineFollower>(it =>
        {
            it.Enabled = false;
            it.FacesForward = false;
        });
        return piece.Add<ResourceItem>(item =>
        {
            item.currency = currency;
            item.isVip = isVip;
            item.splineController = follower;
            item.useCustomItemSize = true;
            item.itemSize = new(0.5f, 0.1f, 0.4f);
        });
    }

    /// <summary>
    /// Makes a pair of shoes that looks one way or another by chance; a machine gives the clean pair the look of the one that it has washed.
    /// </summary>
    static ResourceItem MakePair(SceneObject piece, Currency currency, bool isClean)
    {
        var looks = piece.Add<ModelSelector>(selector =>
        {
            selector.hasRandomSelection = true;
            foreach (var cut in Enum.GetValues<ShoeCut>()) selector.models.Add(new($"{cut}", ShoeModels.PutPair(piece, cut, isClean)));
        });
        return piece.Add<ResourceItem>(item =>
        {
            item.currency = currency;
            item.itemType = ItemTypes.Shoe;
            item.modelSelector = looks;
            item.useCustomItemSize = true;
            item.itemSize = new(0.5f, ShoeModels.PairHeight, 0.45f);
        });
    }

    static Template<UiImage> MakeFlyingNote(float size) => new("Flying note", made => made.Add<UiImage>(image =>
    {
        image.Picture = Icons.Money;
        image.KeepsAspect = true;
        image.TakesPointer = false;
        image.Rect.Size = new(size);
    }));
}
