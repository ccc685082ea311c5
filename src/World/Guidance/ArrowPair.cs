namespace Quenvar.World;

/// <summary>What tutorials point with: an arrow over the place, and one at the player that turns there.</summary>
public sealed class ArrowPair
{
    /// <summary>The arrow that stands over the target.</summary>
    public SceneObject verticalArrow = null!;

    /// <summary>The arrow at the player's feet.</summary>
    public ArrowLooker horizontalArrow = null!;

    float _height;

    /// <param name="height">How high above the target the arrow stands.</param>
    public void PointAt(SceneObject target, float height)
    {
        _height = height;
        verticalArrow.Active = true;
        horizontalArrow.Object.Active = true;
        horizontalArrow.target = target;
        Follow(target);
    }

    /// <summary>Keeps the arrow over a target that moves.</summary>
    public void Follow(SceneObject target) => verticalArrow.Position = target.Position + Vector3.UnitY * _height;

    public void Hide()
    {
        verticalArrow.Active = false;
        horizontalArrow.Object.Active = false;
    }
}
