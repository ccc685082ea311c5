namespace _Game.Scripts;

/// <summary>Two pictures, of which one shows whether something is locked.</summary>
public sealed class ButtonImageToggler : Component
{
    public SceneObject lockedImageObject = null!, unlockedImageObject = null!;

    bool _isLocked;

    public void ToggleImage() => SetStates(!_isLocked);

    public void SetStates(bool locked)
    {
        _isLocked = locked;
        lockedImageObject.Active = locked;
        unlockedImageObject.Active = !locked;
    }
}
