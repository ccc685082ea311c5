namespace Quenvar.Art.CarWash;

/// <summary>The step on which the washer rides, the arch that goes along with it, and what washes on that.</summary>
public sealed record WashingArchParts(SceneObject Step, SceneObject Arch, ScrubberParts Scrubber);
