/*
 * Covers tops, bottoms and shoes, each pictured from the costume sharing its id.
 */
namespace _Game.Scripts;

public sealed class ClothItem(string id, SubTabType subTabType) : WardrobeItem(id, TabType.Clothes, subTabType)
{
    protected override Picture Photograph() => Portraits.Make(this.id, Costumes.Of(this.id));
}
