namespace Quenvar.SceneBuilders;

/// <summary>The parts of the golden room, for whoever brings it to life.</summary>
/// <param name="Room">The room itself.</param>
/// <param name="Pieces">The pieces into which the golden carpet breaks.</param>
/// <param name="MoneySlots">Where its money lands.</param>
sealed record GoldenRoomParts(SceneObject Room, List<SceneObject> Pieces, List<SceneObject> MoneySlots);
