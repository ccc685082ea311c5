namespace _Game.Scripts;

/// <summary>A pet that the wardrobe knows, and the animal itself.</summary>
public sealed record Pet(WardrobeItem petItem, PetBrain brain);
