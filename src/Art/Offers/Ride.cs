namespace Quenvar.Art;

/// <summary>Something to ride, made for the pose of its rider, whose ground is y = 0; it faces +z.</summary>
/// <param name="LiftHeight">How high it floats with its rider.</param>
/// <param name="LoadPlace">Where carried things stand meanwhile.</param>
public sealed record Ride(MeshData Model, float LiftHeight, Vector3 LoadPlace);
