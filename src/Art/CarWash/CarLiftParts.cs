namespace Quenvar.Art.CarWash;

/// <summary>What moves at a lift for broken cars.</summary>
public sealed record CarLiftParts(SceneObject Platform, SceneObject Gun, ParticleEmitter PaintMist);
