namespace _Game.Scripts;

/// <summary>A rolling door from above, for the car wash. The scene-change handler closes and opens it; its look is up to the builder.</summary>
public sealed class GarageDoorHandler : Component, ISceneChangeEffect
{
    const float CloseSeconds = 0.5f, OpenSeconds = 1;

    /// <summary>The door, which covers the screen where it stands; switched off between changes.</summary>
    public UiRect parent = null!;

    public void SetScene(SceneType newScene, SceneType oldScene) { }

    public void CloseDoors(Action? onComplete) => Roll(parent.Height, 0, CloseSeconds).OnComplete(() => onComplete?.Invoke());

    /// <summary>Hesitates like the other doors: behind them icons are painted in the first frames.</summary>
    public void OpenDoors(Action? onComplete) => Roll(0, parent.Height, OpenSeconds).Ease(Ease.InQuint).OnComplete(() =>
    {
        onComplete?.Invoke();
        parent.Object.Active = false;
    });

    Tween Roll(float from, float to, float seconds)
    {
        Tweens.Kill(parent);
        parent.Object.Active = true;
        parent.AnchoredPosition = new(0, from);
        return parent.AnchoredMoveYTo(to, seconds);
    }
}
