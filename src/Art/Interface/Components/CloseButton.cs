namespace _Game.Scripts;

/// <summary>A short pulse for whoever closes a window. Sits beside the button, which sounds like every other.</summary>
public sealed class CloseButton : Component
{
    const float Amplitude = 0.1f, Frequency = 1;

    UiButton _button = null!;

    protected override void OnCreate()
    {
        _button = Find<UiButton>()!;
        _button.onClick.Add(Pulse);
    }

    protected override void OnDestroy() => _button.onClick.Remove(Pulse);

    static void Pulse()
    {
        // A first window can come before the managers.
        if (FeedbackManager.Instance) FeedbackManager.Instance.GenerateHaptic(Amplitude, Frequency);
    }
}
