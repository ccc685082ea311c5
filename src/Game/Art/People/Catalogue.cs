/*
 * Lists the clothes of the shop as one table of named sets, whose items join a display name to a
 * garment. The garments come from Wardrobe and Accessories: most get their colours through In,
 * while a few, such as Accessories.Crown and Accessories.Pearls, go in as they stand. The table is
 * built once, before its first use, so an exception from any single entry would make the whole
 * class unusable. Nothing is computed or looked up here; a reader walks Sets and then the Items of
 * each set.
 */
namespace Quenvar.Art;

/// <summary>One thing in the shop.</summary>
public sealed record Item(string Name, Garment Garment);

/// <summary>All there is to wear, in sets; every item also goes with every other.</summary>
public static class Catalogue
{
    /// <summary>
    /// One garment may serve several sets, told apart by name and colours: Wardrobe.Trousers
    /// becomes Jeans with 0x3B5B92 and Canvas trousers with 0x8A6A48. Outfits in two halves match
    /// only because a colour is repeated: 0xFF8A3C stands in both Orange overall and Overall legs,
    /// and 0x4E7FD6 is the third colour of Dungaree top and the only one of Dungaree legs, so
    /// change such pairs together. Sets hold four or five items, and an index says nothing about
    /// the kind: Office begins with glasses, Beach has no footwear. Readonly protects the field
    /// alone; the arrays' elements can still be replaced.
    /// </summary>
    public static readonly (string Set, Item[] Items)[] Sets =
    [
        ("Work",
        [
            new("Bubble cap", Accessories.Cap.In(0xFF7250, 0x12A59B)),
            new("Work apron", Wardrobe.Uniform.In(0xFF7250, 0xFFFFFF, 0x12A59B)),
            new("Jeans", Wardrobe.Trousers.In(0x3B5B92)),
            new("White sneakers", Wardrobe.Sneakers.In(0xFFFFFF, 0xFFC53D)),
        ]),
        ("Street",
        [
            new("Beanie", Accessories.Beanie.In(0x8E6AD8, 0xFFC53D)),
            new("Hoodie", Wardrobe.Hoodie.In(0xFFC53D, 0xFFFFFF)),
            new("Grey trousers", Wardrobe.Trousers.In(0x5B6B8C)),
            new("Pink sneakers", Wardrobe.Sneakers.In(0xFF5A7A)),
            new("Round glasses", Accessories.RoundGlasses.In(0x2B2438)),
        ]),
        ("Beach",
        [
            new("Flower crown", Accessories.FlowerCrown),
            new("Sunglasses", Accessories.Sunglasses.In(0xFFC53D)),
            new("Lei", Accessories.Lei),
            new("Sailor shirt", Wardrobe.Striped.In(0xFFFFFF, 0x4E8FE8)),
            new("Shorts", Wardrobe.Shorts.In(0x12A59B, 0xFFFFFF)),
        ]),
        ("Ranch",
        [
            new("Cowboy hat", Accessories.CowboyHat.In(0xB5713C, 0x7A4528)),
            new("Checked shirt", Wardrobe.Checked.In(0xE0493F, 0xFFE3C2)),
            new("Blue scarf", Accessories.Scarf.In(0x4E8FE8, 0x4E8FE8)),
            new("Canvas trousers", Wardrobe.Trousers.In(0x8A6A48)),
            new("Boots", Wardrobe.Boots.In(0x9A6A3C, 0x5A3D24)),
        ]),
        ("Office",
        [
            new("Square glasses", Accessories.SquareGlasses.In(0x2B2438)),
            new("Blue jacket", Wardrobe.Jacket.In(0x3F62B8, 0x3F62B8, 0xFFFFFF)),
            new("Tie", Accessories.Tie.In(0xFF7250)),
            new("Suit trousers", Wardrobe.Trousers.In(0x35529C)),
            new("Leather shoes", Wardrobe.Shoes.In(0x5A3524)),
        ]),
        ("Kitchen",
        [
            new("Chef's hat", Accessories.ChefHat.In(0xFFFFFF, 0xFFFFFF)),
            new("Chef's apron", Wardrobe.Uniform.In(0xFFFFFF, 0xE0493F, 0xE0493F)),
            new("Black trousers", Wardrobe.Trousers.In(0x4A4560)),
            new("Red clogs", Wardrobe.Shoes.In(0xE0493F)),
        ]),
        ("Building site",
        [
            new("Hard hat", Accessories.HardHat.In(0xFFC12E, 0xFFFFFF)),
            new("Orange overall", Wardrobe.Overall.In(0xFF8A3C, 0xFFE066)),
            new("Overall legs", Wardrobe.Trousers.In(0xFF8A3C)),
            new("Work boots", Wardrobe.Boots.In(0x6B5A52, 0x2F2926)),
        ]),
        ("Magic",
        [
            new("Wizard's hat", Accessories.WizardHat.In(0x5A4FCF, 0xFFC12E)),
            new("Wizard's robe", Wardrobe.Robe.In(0x5A4FCF, 0xFFC12E, 0xA9C8FF)),
            new("Robe skirt", Wardrobe.RobeSkirt.In(0x5A4FCF, 0x3B3550, 0xFFC12E)),
            new("Pointed shoes", Wardrobe.Shoes.In(0xFFC12E)),
        ]),
        ("Garden",
        [
            new("Straw hat", Accessories.StrawHat.In(0xF6D27A, 0xFF7FA8)),
            new("Dungaree top", Wardrobe.DungareeShirt.In(0xFFF3E0, 0xFFFFFF, 0x4E7FD6)),
            new("Dungaree legs", Wardrobe.Trousers.In(0x4E7FD6)),
            new("Green wellingtons", Wardrobe.Boots.In(0x3F9E5A, 0x2D7A44)),
        ]),
        ("Disco",
        [
            new("Headphones", Accessories.Headphones.In(0xFFFFFF, 0xFF5A9C)),
            new("Pink blazer", Wardrobe.Jacket.In(0xFF5A9C, 0xFF5A9C, 0x3B3550)),
            new("Gold medal", Accessories.Medal),
            new("White flares", Wardrobe.Trousers.In(0xFFFFFF)),
            new("Silver shoes", Wardrobe.Shoes.In(0xC4D0E0)),
        ]),
        ("Party",
        [
            new("Headscarf", Accessories.Headscarf.In(0xFF7FA8, 0xFFFFFF)),
            new("Sun dress", Wardrobe.DressTop.In(0xFF7FA8, 0xFFFFFF)),
            new("Pleated skirt", Wardrobe.Skirt.In(0xFF7FA8)),
            new("Pearls", Accessories.Pearls),
            new("Mint sneakers", Wardrobe.Sneakers.In(0x7BE0C0)),
        ]),
        ("Palace",
        [
            new("Crown", Accessories.Crown),
            new("Royal robe", Wardrobe.Robe.In(0xC9253B, 0xFFC12E, 0xFFF3D6)),
            new("Royal skirt", Wardrobe.RobeSkirt.In(0xC9253B, 0x5A3FA8, 0xFFFDF7)),
            new("Ermine cape", Accessories.Ermine.In(0x7440C8)),
            new("Sceptre", Accessories.Sceptre),
        ]),
    ];
}
