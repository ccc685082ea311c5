using _Game.Scripts.Carpet;

namespace Quenvar.Carpet;

/// <summary>
/// Moves its object, at which a tutorial points, to where there still is something to do on a carpet. Looks a few times a second until the tutorial
/// is over.
/// </summary>
public sealed class WorkLeftMark : Component
{
    const float LookPause = 0.3f;

    public CarpetCloth cloth = null!;
    public CarpetTutorial tutorial = null!;

    double _nextLookTime;

    protected override void OnFrame()
    {
        if (tutorial.IsTutorialCompleted) Enabled = false;
        if (Clock.GameTime < _nextLookTime) return;
        _nextLookTime = Clock.GameTime + LookPause;
        Position = cloth.FindWorkLeft(Position) with { Y = Position.Y };
    }
}
