namespace Quenvar.Common;

/// <summary>How the doors look on the way into a business or out of it.</summary>
/// <param name="Business">The business that has these doors.</param>
/// <param name="Sign">What the sign says.</param>
/// <param name="Parts">Shown on both doors, and hidden for all others.</param>
public sealed record BusinessDoorFront(SceneType Business, string Sign, SceneObject[] Parts);
