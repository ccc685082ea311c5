namespace Quenvar.Common;

/// <summary>A finger on the screen.</summary>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position, Vector2 DeltaPosition, float DeltaTime);
