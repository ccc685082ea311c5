using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Gives what is below it the record of a kind of character. Reads it at creation.</summary>
public sealed class PersistDataContainer : Component, IPersistDataContainer
{
    public CharacterItem characterItem = null!;

    public CharacterPersistData CharacterPersistData { get; private set; } = null!;

    protected override void OnCreate() => CharacterPersistData = IdleInventory.GetCharacterData(characterItem);
}
