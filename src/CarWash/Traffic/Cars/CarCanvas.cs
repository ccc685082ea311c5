namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// The sign above a car or a guest who finds no place. Taken from the pool, shown and hidden by its owner; always faces the camera.
/// </summary>
public sealed class CarCanvas : Component
{
    const float FadeSeconds = 0.35f;

    public UiGroup noPlaceText = null!;

    public void SetCanvasActive()
    {
        Tweens.Kill(noPlaceText);
        Object.LocalScale = new(1);
        noPlaceText.Object.Active = true;
        noPlaceText.FadeTo(1, FadeSeconds);
    }

    public void SetCanvasInactive(Action? onComplete = null)
    {
        Tweens.Kill(noPlaceText);
        noPlaceText.FadeTo(0, FadeSeconds).OnComplete(() =>
        {
            onComplete.Raise();
            noPlaceText.Object.Active = false;
        });
    }

    protected override void OnEnable()
    {
        noPlaceText.Alpha = 0;
        noPlaceText.Object.Active = false;
    }

    protected override void OnDisable() => Tweens.Kill(noPlaceText);
}
