namespace Quenvar.Art;

/// <summary>
/// The parts of a pile of money. Notes fill the slots one after another, so each block of a list lies where the notes it replaces lay.
/// </summary>
public sealed record MoneyPileParts(List<SceneObject> Slots, List<MeshView> Little, List<MeshView> Medium, List<MeshView> Big, List<MeshView> Huge);
