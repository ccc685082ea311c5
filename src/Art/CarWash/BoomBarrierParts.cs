namespace Quenvar.Art.CarWash;

/// <summary>What moves and shines at a barrier.</summary>
public sealed record BoomBarrierParts(SceneObject Boom, SceneObject RedLamp, SceneObject GreenLamp);
