namespace Quenvar.World;

/// <summary>What tutorials point with: an arrow over the place, and one at the player that turns there.</summary>
public sealed class ArrowPair
{
    /// <summary>The arrow that stands over the target.</summary>
    public SceneObject verticalArrow = null!;

    /// <summary>The arrow at the player's feet.</summary>
    public ArrowLooker horizontalArrow = null!;

    SceneObject? _target;
    float _height;

    /// <param name="height">How high above the target the arrow stands.</param>
    public void PointAt(SceneObject target, float height)
    {
        (_target, _height) = (target, height);
        verticalArrow.Active = true;
        horizontalArrow.Object.Active = true;
        horizontalArrow.target = target;
        Follow(target);
    }

    /// <summary>Keeps the arrow over a target that moves.</summary>
    public void Follow(SceneObject target) => verticalArrow.Position = target.Position + Vector3.UnitY * _height;

    /// <summary>Hides both, unless the one at the player shows the way to somewhere else by now.</summary>
    public void Hide()
    {
        verticalArrow.Active = false;
        if (horizontalArrow.target == _target) horizontalArrow.Object.Active = false;
    }
}
