namespace Quenvar.Art.CarWash;

/// <summary>What moves at a cabin for self-service, and what tells of a breakdown.</summary>
public sealed record AutoWashingCabinParts(SceneObject Gantry, SceneObject Door, SceneObject Damage, ScrubberParts Scrubber, Turning Coin);
