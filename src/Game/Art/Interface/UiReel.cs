using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>
/// Lines its children up on an endless strip, the one at <see cref="Middle"/> in the middle and a little larger. Made by
/// <see cref="Presents.Reel"/>.
/// </summary>
public sealed class UiReel : UiPart
{
    const float Growth = 0.14f;

    /// <summary>From one child's middle to the next.</summary>
    public float Pitch = 200;

    float _middle;

    /// <summary>Number of the child in the middle, and the way to the next one; it may grow beyond their count, round and round.</summary>
    public float Middle
    {
        get => _middle;
        set
        {
            _middle = value;
            Arrange();
        }
    }

    protected override void OnStart() => Arrange();

    void Arrange()
    {
        int count = Object.ChildCount;
        for (int i = 0; i < count; i++)
        {
            float away = i - _middle + count / 2f;
            away -= MathF.Floor(away / count) * count + count / 2f;
            var child = Object.Child(i).Find<UiRect>()!;
            child.AnchoredPosition = new(away * Pitch, 0);
            child.Scale = new(0.94f + Growth * MathF.Max(0, 1 - MathF.Abs(away)));
        }
    }
}
