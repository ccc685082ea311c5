namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>The levels of one property of a character.</summary>
public sealed class CharacterLevelUpgrade : LevelUpgradeList<CharacterItemUpgrade>
{
    public CharacterLevelUpgrade() { }

    public CharacterLevelUpgrade(OrderedDictionary<int, IdleRemoteItem> levels, Currency? costCurrency) =>
        upgrades = [.. levels.Values.Select(level => new CharacterItemUpgrade(level, costCurrency))];

    /// <summary>Copies the other's upgrades to a list of its own. The title stays behind.</summary>
    public CharacterLevelUpgrade(CharacterLevelUpgrade other)
    {
        currentLevel = other.currentLevel;
        upgrades = [.. other.upgrades];
    }

    public string? Title { get; set; }
}
