using _Game.Scripts.Utilities;

namespace _Game.Scripts;

/// <summary>
/// Fades parts of the interface out while anybody holds them off through its activity handler, and in again afterwards.
/// A scene change ends all holds.
/// </summary>
public sealed class UiFader : Component
{
    const float FadeSeconds = 0.5f;

    public readonly ActivityHandler activityHandler = new(isActive: true);
    public readonly WiredEvent onOpen = new(), onClose = new();

    public List<UiGroup> canvasGroups = [];
    public bool isOpened = true;

    public ActivityHandler ActivityHandler => activityHandler;

    /// <summary>Adds one more part and shows or hides it at once, like the others.</summary>
    public void Add(UiGroup group)
    {
        canvasGroups.Add(group);
        if (isOpened) return;
        SetUsable(group, isUsable: false);
        group.Alpha = 0;
    }

    public void OpenAll(float seconds)
    {
        if (isOpened) return;
        onOpen.Raise();
        isOpened = true;
        foreach (var group in canvasGroups)
        {
            Tweens.Kill(group);
            group.FadeTo(1, seconds).From(0f).Ease(Ease.Linear).InRealTime().OnComplete(() => SetUsable(group, isUsable: true));
        }
    }

    public void CloseAll(float seconds)
    {
        if (!isOpened) return;
        onClose.Raise();
        isOpened = false;
        foreach (var group in canvasGroups)
        {
            Tweens.Kill(group);
            SetUsable(group, isUsable: false);
            group.FadeTo(0, seconds).From(1f).Ease(Ease.Linear).InRealTime();
        }
    }

    protected override void OnCreate()
    {
        activityHandler.OnActivityChanged += SetOpen;
        SceneManager.onSceneChangeStarted += ReleaseAll;
    }

    static void SetUsable(UiGroup group, bool isUsable)
    {
        group.IsInteractable = isUsable;
        group.TakesPointer = isUsable;
    }

    void SetOpen(bool isActive)
    {
        if (isActive) OpenAll(FadeSeconds);
        else CloseAll(FadeSeconds);
    }

    void ReleaseAll(SceneType left) => activityHandler.Clear();
}
