using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Something that knows what its kind of character can do by now.</summary>
public interface IPersistDataContainer
{
    CharacterPersistData CharacterPersistData { get; }
}
