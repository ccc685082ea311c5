namespace _Game.Scripts;

/// <summary>Keeps the view beside it on one vertical plane: it follows its target up and into the depth, never to the side.</summary>
public sealed class ClampedFollower : Component
{
    /// <summary>Where the plane stands along the x axis: at the parent.</summary>
    public float startX;

    protected override void OnCreate()
    {
        startX = Object.Parent ? Object.Parent.Position.X : 0;
        var shot = Find<CameraShot>()!;
        var correct = shot.CorrectPosition;
        shot.CorrectPosition = camera => (correct?.Invoke(camera) ?? camera) with { X = startX };
    }
}
