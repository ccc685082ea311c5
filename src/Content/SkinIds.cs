namespace Quenvar.Content;

/// <summary>What the wardrobe calls the characters, and which of them are premium. The ids stand in save files.</summary>
public static class SkinIds
{
    /// <summary>The characters with their ids. Premium ones stand on a shelf of their own, in this order, until they are owned.</summary>
    static readonly (SkinTypes Skin, string Id, bool IsPremium)[] All =
    [
        (SkinTypes.MainCharacter, "MainCharacter", false),
        (SkinTypes.Ottoman, "Aladdin", true),
        (SkinTypes.Fairy, "Fairy", true),
        (SkinTypes.Barbie, "Barbie", true),
        (SkinTypes.Ken, "Ken", true),
        (SkinTypes.BlackMainCharacter, "MainCharacterBlack", false),
        (SkinTypes.WomanMainCharacter, "FemaleMainCharacter", false),
        (SkinTypes.BlackWomanMainCharacter, "FemaleMainCharacterBlack", false),
        (SkinTypes.BlueStickMan, "StickmanBlue", false),
        (SkinTypes.OrangeStickMan, "StickmanOrange", false),
        (SkinTypes.King, "King", true),
    ];

    public static IEnumerable<SkinTypes> Premium => from row in All where row.IsPremium select row.Skin;

    public static string Of(SkinTypes skin)
    {
        foreach (var row in All)
            if (row.Skin == skin) return row.Id;
        return "Default";
    }

    /// <summary>The skin that has this id in the wardrobe; the default one for anything else.</summary>
    public static SkinTypes Find(string id)
    {
        foreach (var row in All)
            if (row.Id == id) return row.Skin;
        return SkinTypes.Default;
    }

    /// <summary>Whether a character is one of those whose bonus replaces that of all clothes.</summary>
    public static bool IsPremium(string id)
    {
        foreach (var row in All)
            if (row.Id == id) return row.IsPremium;
        return false;
    }
}
