namespace Quenvar.Art.CarWash;

/// <summary>The door of a toilet, and what says that there is no paper.</summary>
public sealed record ToiletStallParts(SceneObject Door, SceneObject Tape, SceneObject NoPaperSign);
