namespace Quenvar.SceneBuilders;

/// <summary>What of the hall makes way when the house grows.</summary>
/// <param name="Garden">The back wall with the garden behind it; its z says how far the house reaches.</param>
/// <param name="NextRoomCurtain">The curtain in the back wall behind which the next room waits.</param>
sealed record CarpetHallParts(SceneObject Garden, SceneObject NextRoomCurtain);
