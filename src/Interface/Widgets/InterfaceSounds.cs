namespace Quenvar.Interface;

/// <summary>
/// What every button, window and door sounds like, so that none has to see to it. Listens to the whole interface; lives in the managers scene.
/// </summary>
public sealed class InterfaceSounds : Component
{
    public SoundClip? windowOpens, windowCloses, doorsOpen, doorsClose;

    /// <summary>A window has opened and not closed since. Windows also report that they are hidden when they are made.</summary>
    bool _isWindowOpen;

    protected override void OnCreate()
    {
        UiControl.OnPressed += PlayClick;
        Popup.OnIsAnyPopupShown += OnWindow;
        SceneChangeEffectHandler.OnDoorsMoving += OnDoors;
    }

    protected override void OnDestroy()
    {
        UiControl.OnPressed -= PlayClick;
        Popup.OnIsAnyPopupShown -= OnWindow;
        SceneChangeEffectHandler.OnDoorsMoving -= OnDoors;
    }

    static void PlayClick(UiControl pressed) => FeedbackManager.Instance.PlaySound();

    void OnWindow(bool isShown)
    {
        if (isShown || _isWindowOpen) SoundManager.Instance.PlaySound(isShown ? windowOpens : windowCloses);
        _isWindowOpen = isShown;
    }

    void OnDoors(bool isOpening) => SoundManager.Instance.PlaySound(isOpening ? doorsOpen : doorsClose);
}
