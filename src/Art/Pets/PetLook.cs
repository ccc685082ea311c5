namespace Quenvar.Art;

/// <summary>How a pet looks: its breed and three colours.</summary>
public sealed record PetLook(Breed Breed, uint Coat, uint Markings, uint Collar);
