namespace Quenvar.Art.CarWash;

/// <summary>The step on which the washer rides, and what washes on the arch that hangs on it.</summary>
public sealed record WashingArchParts(SceneObject Step, ScrubberParts Scrubber);
