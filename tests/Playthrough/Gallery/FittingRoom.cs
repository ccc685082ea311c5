namespace Quenvar.Playthrough;

/// <summary>
/// Everything that the wardrobe sells, worn and seen from all sides; behind it those with clothes of their own, before it the pets. Whatever
/// touches meets at least once: each hat all hair and glasses, each top all trousers and necklaces, and those all shoes.
/// </summary>
static class FittingRoom
{
    const int DressedPeople = 55, Columns = 11;

    static readonly SkinTypes[] Bodies =
        [SkinTypes.MainCharacter, SkinTypes.WomanMainCharacter, SkinTypes.BlackMainCharacter, SkinTypes.BlackWomanMainCharacter];

    static readonly SubTabType[] Tabs =
        [SubTabType.Hat, SubTabType.TopCloth, SubTabType.BottomCloth, SubTabType.Shoe, SubTabType.Necklace, SubTabType.Glasses];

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

    /// <summary>Shelves of different lengths go round beside each other until every pair has met.</summary>
    static Outfit Dress(int number) => PlayerSkins.Dress(Bodies[number % Bodies.Length], Tabs.Select(tab =>
    {
        var items = WardrobeItems.In(tab);
        // There are as many shoes as trousers.
        int at = tab == SubTabType.Shoe ? number + number / items.Length : number;
        return items[at % items.Length];
    }).Where(item => !item.IsEmpty).Select(item => item.id));
}
