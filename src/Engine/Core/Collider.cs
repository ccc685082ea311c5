namespace Quenvar.Engine;

/// <summary>A volume that others can touch. Its shapes and rules live with the physics.</summary>
public abstract partial class Collider : Component;
