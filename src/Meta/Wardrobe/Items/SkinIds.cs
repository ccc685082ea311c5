namespace _Game.Scripts;

/// <summary>What the wardrobe calls the characters, and which of them are precious. The ids stand in save files.</summary>
static class SkinIds
{
    static readonly (SkinTypes Skin, string Id)[] All =
    [
        (SkinTypes.MainCharacter, "MainCharacter"), (SkinTypes.Ottoman, "Aladdin"), (SkinTypes.Fairy, "Fairy"), (SkinTypes.Barbie, "Barbie"),
        (SkinTypes.Ken, "Ken"), (SkinTypes.BlackMainCharacter, "MainCharacterBlack"), (SkinTypes.WomanMainCharacter, "FemaleMainCharacter"),
        (SkinTypes.BlackWomanMainCharacter, "FemaleMainCharacterBlack"), (SkinTypes.BlueStickMan, "StickmanBlue"),
        (SkinTypes.OrangeStickMan, "StickmanOrange"), (SkinTypes.King, "King"),
    ];

    public static string Of(SkinTypes skin)
    {
        foreach (var pair in All)
            if (pair.Skin == skin) return pair.Id;
        return "Default";
    }

    /// <summary>The skin that has this id in the wardrobe; the default one for anything else.</summary>
    public static SkinTypes Find(string id)
    {
        foreach (var pair in All)
            if (pair.Id == id) return pair.Skin;
        return SkinTypes.Default;
    }

    public static bool IsPremium(string id) => id == "BarbiePet" || IsPremiumCharacter(id);

    /// <summary>Whether a character is one of those whose bonus replaces that of all clothes.</summary>
    public static bool IsPremiumCharacter(string id) => id is "Aladdin" or "Barbie" or "Fairy" or "Ken" or "King";
}
