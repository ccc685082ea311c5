using _Game.Scripts.Carpet;
using _Game.Scripts.Utilities;

namespace _Game.Scripts;

/// <summary>
/// Sits on a button of the heads-up display that outlives the business scenes.
/// It is open while nobody holds it closed; each scene's rules do that under an id of their own.
/// </summary>
public abstract class GlobalButton : Component
{
    public readonly ActivityHandler activityHandler = new(isActive: true);
    public readonly WiredEvent onButtonClicked = new();

    public ButtonActivator _buttonActivator = null!;

    bool _isActive = true;

    public void SetActivity(bool isActive)
    {
        if (isActive == _isActive) return;
        if (isActive) SetEnabled();
        else SetDisabled();
    }

    public virtual void SetEnabled()
    {
        _isActive = true;
        _buttonActivator.OpenButton();
    }

    public void SetDisabled()
    {
        _isActive = false;
        _buttonActivator.CloseButton();
    }

    public void OnClick() => onButtonClicked.Raise();

    protected override void OnCreate()
    {
        Find<UiButton>()!.onClick.Add(OnClick);
        activityHandler.OnActivityChanged += SetActivity;
        // A scene's rule may have closed the button before it was created.
        if (activityHandler.IsActive) SetEnabled();
        else SetDisabled();
    }
}
