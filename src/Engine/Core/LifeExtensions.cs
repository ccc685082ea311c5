using System.Diagnostics.CodeAnalysis;

namespace Quenvar.Engine;

/// <summary>Life test for variables whose type hides that they are engine objects.</summary>
public static class LifeExtensions
{
    /// <summary>False for null and for destroyed objects, also through an interface.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? x) => x is not null and not EngineObject { IsDestroyed: true };
}
