namespace Quenvar.Playthrough;

/// <summary>
/// Everything that the wardrobe sells, worn and seen from all sides; behind it those with clothes of their own, before it the pets. Whatever
/// touches meets at least once: each hat all hair and glasses, each top all trousers and necklaces, and those all shoes.
/// </summary>
static class FittingRoom
{
    static readonly SkinTypes[] Bodies =
        [SkinTypes.MainCharacter, SkinTypes.WomanMainCharacter, SkinTypes.BlackMainCharacter, SkinTypes.BlackWomanMainCharacter];

    static readonly IReadOnlyList<WardrobeItem>
        Hats = WardrobeItems.In(SubTabType.Hat), Glasses = WardrobeItems.In(SubTabType.Glasses),
        Tops = WardrobeItems.In(SubTabType.TopCloth), Necklaces = WardrobeItems.In(SubTabType.Necklace),
        Trousers = WardrobeItems.In(SubTabType.BottomCloth), Shoes = WardrobeItems.In(SubTabType.Shoe);

    /// <summary>One person for each hat in a row, and rows until each hat has met all bodies and glasses.</summary>
    static readonly int Columns = Hats.Count, DressedPeople = Columns * Math.Max(Bodies.Length, Glasses.Count);

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var others = Enum.GetValues<SkinTypes>().Where(skin => skin != SkinTypes.Default && !PlayerSkins.IsDressable(skin));
        Outfit[] people = [.. others.Select(PlayerSkins.Of), .. Enumerable.Range(0, DressedPeople).Select(Dress)];
        Scenes.Create("Room", build: room =>
        {
            FloorModels.LayTiles(room, -14.4f, -12, 24, 20, (_, _) => 0xD7EEE8);
            for (int i = 0; i < people.Length; i++)
            {
                // The others have a row of their own.
                int index = i < people.Length - DressedPeople ? i + 2 : i - (people.Length - DressedPeople) + Columns;
                room.AddPerson(people[i], (index % Columns - Columns / 2) * 1.5f, 7 - index / Columns * 2.7f).Object.Add<SimpleRotator>();
            }
            for (int i = 0; i < Pets.All.Length; i++)
                PetFigure.Build(room.AddEmpty("Pet", new((i - 2) * 1.1f, 0, -8.6f), new(0, 160, 0)), Pets.All[i].Look).RestingPose = (PetRest)(i % 3);
        });
        Staging.AddCamera(new(0, 0, -0.6f), 27);
        yield return 1;
    }

    /// <summary>
    /// Whoever wears the next hat or top gets the next of everything else, too, and one more in each further round of hats or tops.
    /// </summary>
    static Outfit Dress(int number)
    {
        int hatStep = number % Hats.Count + number / Hats.Count, topRound = number / Tops.Count, topStep = number % Tops.Count + topRound;
        WardrobeItem[] worn =
        [
            Hats[number % Hats.Count], Tops[number % Tops.Count], Trousers[topStep % Trousers.Count],
            Shoes[(topStep + topRound) % Shoes.Count], Necklaces[topStep % Necklaces.Count], Glasses[hatStep % Glasses.Count],
        ];
        return PlayerSkins.Dress(Bodies[hatStep % Bodies.Length], from item in worn where !item.IsEmpty select item.id);
    }
}
