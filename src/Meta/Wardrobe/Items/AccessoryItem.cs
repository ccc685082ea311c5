/*
 * Pictures an accessory by looking up the costume that shares its id.
 */
namespace _Game.Scripts;

public sealed class AccessoryItem(string id, SubTabType subTabType) : WardrobeItem(id, TabType.Accessories, subTabType)
{
    protected override Picture Photograph() => Portraits.Make(this.id, Costumes.Of(this.id));
}
