/*
 * Shrinks the button on a press and remembers it in a flag, without which exit, click and release
 * do nothing. A click grows it back quietly, leaving while pressed adds a shake. Every step first
 * completes the running tweens, and all sizes derive from the scale read at the start.
 */
namespace _Game.Scripts;

/// <summary>Lets a button that doesn't sink by itself shrink under the pointer. Hears the pointer.</summary>
public sealed class ButtonAnimator : Component, IPointerListener
{
    const float DownSeconds = 0.15f, UpSeconds = 0.1f, ShakeSeconds = 0.2f, ShakeDegrees = 15;
    const int ShakeSwingCount = 4;

    /// <summary>
    /// Share of the first scale, not of the current one: a button of scale 2 sinks to 1.7.
    /// </summary>
    public float downScaleRatio = 0.85f;

    UiButton _button = null!;
    Vector3 _firstScale;
    bool _isGrowingBack, _isPressed;

    void IPointerListener.OnPointerDown()
    {
        if (!_button.IsActiveAndEnabled || !_button.IsInteractable) return;
        _isPressed = true;
        Complete();
        Object.ScaleTo(_firstScale * downScaleRatio, DownSeconds).From(_firstScale).Ease(Ease.OutQuart).InRealTime();
    }

    void IPointerListener.OnPointerExit()
    {
        if (!_isPressed || _isGrowingBack) return;
        _isPressed = false;
        Complete();
        Shake();
        GrowBack();
    }

    void IPointerListener.OnPointerClick()
    {
        if (!_isPressed) return;
        _isGrowingBack = true;
        _isPressed = false;
        Complete();
        GrowBack().OnKill(() => _isGrowingBack = false);
    }

    /// <summary>Lets the button grow back. One that was switched off while it was pressed stays small until the next press.</summary>
    void IPointerListener.OnPointerUp()
    {
        // A release over a usable button is left to the click or the exit.
        if (!_isPressed || (_button.IsActiveAndEnabled && _button.IsInteractable)) return;
        Complete();
        Shake();
    }

    protected override void OnStart()
    {
        _button = Find<UiButton>()!;
        // A scale of zero, as on an element still hidden, would make every later size zero too.
        _firstScale = Object.LocalScale == Vector3.Zero ? Vector3.One : Object.LocalScale;
    }

    void Complete() => Tweens.Complete(Object);

    void Shake() => Object.ShakeRotation(new(0, 0, ShakeDegrees), ShakeSeconds, ShakeSwingCount, 1).InRealTime();

    Tween GrowBack() => Object.ScaleTo(_firstScale, UpSeconds).From(_firstScale * downScaleRatio).Ease(Ease.InQuart).InRealTime();
}
