using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Everything that the wardrobe sells, worn; behind it the player's costumes, before it the pets.</summary>
static class FittingRoom
{
    static readonly string[][] Sets =
    [
        [], ["CapHat", "Tshirt1", "Pants1", "Shoes1"],
        ["SailorHat", "Tshirt4", "Pants2", "Shoes1"], ["HarryHat", "Tshirt2", "Skirt2", "Shoes3", "Glasses1"],
        ["KingHat", "Tshirt3", "Tie1", "Pants1", "Shoes4"], ["CatHat1", "TshirtHalloween1", "PantsHalloween1", "ShoesHalloween1", "Tie2"],
        ["CatHat2", "Singlet", "Skirt1", "Shoes2", "Sunglasses2"], ["PumpkinHat", "TshirtHalloween2", "PantsHalloween2", "ShoesHalloween2"],
        ["PirateHat", "Tshirt4", "PantsHalloween2", "ShoesHalloween2"], ["JasonMask", "Tshirt2", "Pants1", "Shoes1"],
        ["FrankensteinHat", "Tshirt3", "PantsHalloween2", "Shoes3"], ["HawaiiNecklace1", "Singlet", "Pants2", "Shoes2", "Sunglasses1"],
        ["HawaiiNecklace2", "Tshirt4", "Skirt2", "Shoes4", "Glasses2"],
    ];

    static readonly SkinTypes[] Skins =
        [SkinTypes.Barbie, SkinTypes.Ken, SkinTypes.Fairy, SkinTypes.Ottoman, SkinTypes.King, SkinTypes.BlueStickMan, SkinTypes.OrangeStickMan];

    static readonly PetLook[] Pets = [Cast.Tabby, Cast.Tuxedo, Cast.Corgi, StrayCorner.Stray, Cast.Fluffy];

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        const int columns = 4;
        Outfit[] bodies = [Cast.MainCharacter, Cast.WomanMainCharacter, Cast.BlackMainCharacter, Cast.BlackWomanMainCharacter];
        Outfit[] people = [.. Skins.Select(PlayerSkins.Of), .. Sets.Select((set, i) => Costumes.Wear(bodies[i % bodies.Length], set))];
        Scenes.Create("Room", build: room =>
        {
            Grounds.Tiles(room, -9.6f, -14.4f, 16, 28, (_, _) => 0xD7EEE8);
            for (int i = 0; i < people.Length; i++) room.AddPerson(people[i], (i % columns - 1.5f) * 1.5f, 7 - i / columns * 3.2f);
            for (int i = 0; i < Pets.Length; i++)
                PetFigure.On(room.Marker("Pet", new((i - 2) * 1.1f, 0, -8.4f), new(0, 160, 0)), Pets[i]).Rest = (PetRest)(i % 3);
        });
        Staging.AddCamera(new(0, 0, -1.3f), 25.5f);
        yield return 1;
    }
}
