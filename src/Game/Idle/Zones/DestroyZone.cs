using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>Marks where special customers leave. Has no hooks.</summary>
public sealed class DestroyZone : Component;
