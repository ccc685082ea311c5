/*
 * Takes its id from the skin, and is pictured as a bust.
 */
namespace _Game.Scripts;

public sealed class CharacterModelItem(SkinTypes skin, SubTabType subTabType) : WardrobeItem(PlayerSkins.IdOf(skin), TabType.Character, subTabType)
{
    protected override Picture Photograph() => Portraits.MakeBust(id, PlayerSkins.Of(skin));
}
