namespace Quenvar.SceneBuilders;

/// <summary>Marks the trigger on a piece of floor through which one comes into a room.</summary>
sealed class Doorway : Component;
