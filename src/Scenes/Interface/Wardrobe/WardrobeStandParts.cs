namespace Quenvar.SceneBuilders;

/// <summary>The parts of the wardrobe's stand, for the window that shows it.</summary>
sealed record WardrobeStandParts(
    SceneObject Stand, SceneObject Sky, BasicSkinChanger Character, BasicPetChanger Pet, SimpleRotator CharacterTable, SimpleRotator PetTable,
    StandFraming CharacterFraming, StandFraming PetFraming, WardrobeKingFxController KingFx);
