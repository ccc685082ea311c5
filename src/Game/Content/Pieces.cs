/*
 * Builds the templates for notes and cloths. A cloth gets one inactive child for each entry of
 * Garments, each with a ClothModel, and a ClothController that holds them all. Dirty and clean
 * cloths share this path and differ in currency and starting type.
 */
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Engine;
using Garment = Quenvar.Art.Laundry.Garment;

namespace Quenvar.Content;

/// <summary>How the pieces that are carried and stored are made, and what they look like.</summary>
public static class Pieces
{
    /// <summary>
    /// Static fields are set in the order they are written, so this stands before the templates
    /// whose builders read it. Its order is also that of the models in a ClothController.
    /// </summary>
    static readonly (ClothItem Item, Garment Look)[] Garments =
        [(ClothItem.Pants, Garment.Trousers), (ClothItem.Dress, Garment.Dress), (ClothItem.Polo, Garment.Polo), (ClothItem.TShirt, Garment.Shirt)];

    public static readonly Template<ResourceItem>
        Note = new("Note", piece =>
        {
            var view = piece.Show(Art.Money.Note);
            return piece.Add<ResourceItem>(item => (item.currency, item.isEconomyCurrency, item.model) = (Currencies.Money, true, view));
        }),
        DirtyCloth = new("Dirty cloth", piece => Cloth(piece, Currencies.DirtyCloth, ClothType.Dirty)),
        CleanCloth = new("Clean cloth", piece => Cloth(piece, Currencies.CleanCloth, ClothType.Ironed));

    /// <summary>Every piece holds all garments, so that a machine can turn one out as it came in.</summary>
    static ResourceItem Cloth(SceneObject piece, Currency currency, ClothType type)
    {
        // Filled by the callbacks below, then handed to the ClothController as its clothes.
        var clothes = new List<ClothModel>();
        foreach (var (kind, garment) in Garments)
            Scenes.CreateInactive(garment.ToString(), piece, made =>
            {
                var look = GarmentLook.Build(made, garment);
                clothes.Add(made.Add<ClothModel>(model =>
                {
                    (model.clothItem, model.hanged, model.ironed, model.dirty) = (kind, look.Hanged, look.Ironed, look.Dirty);
                    // Comes after the assignment above, so the model has its three looks when the
                    // type is set.
                    model.ChangeClothType(type, openParticle: false);
                }));
            });
        piece.Add<ClothController>(it => it.clothes = clothes);
        return piece.Add<ResourceItem>(item => (item.currency, item.useCustomItemSize, item.itemSize) = (currency, true, new(0.5f, 0.1f, 0.4f)));
    }
}
