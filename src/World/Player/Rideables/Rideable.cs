namespace _Game.Scripts;

/// <summary>Something the player can ride, as the scene sets it up. Grows and shrinks when it is shown and hidden.</summary>
public sealed class Rideable
{
    const float ShowSeconds = 0.35f;

    public SceneObject prop = null!;

    /// <summary>Picture of the ride on its timer.</summary>
    public Picture? icon;

    /// <summary>The rider is lifted by the offset.</summary>
    public bool moveY;

    public float offset;

    /// <summary>The kind of ride that decides where the player's load hangs meanwhile.</summary>
    public RideableRewardedType rideableRewardedType;

    /// <summary>Keeps the player's load in the right place on the ride.</summary>
    public StackerRootController loadRoots = null!;

    Action? _onComplete;

    /// <summary>Shows or hides the ride. The action runs only once it stands there.</summary>
    public Rideable Show(bool isShown, Action? onComplete = null)
    {
        _onComplete = onComplete;
        Tweens.Kill(prop);
        prop.Active = true;
        if (isShown) prop.ScaleTo(1, ShowSeconds).From(Vector3.Zero).Ease(Ease.OutBack).OnComplete(OnShowComplete);
        else
        {
            loadRoots.rideableRewardedType = RideableRewardedType.None;
            prop.ScaleTo(0, ShowSeconds).OnComplete(OnHideComplete);
        }
        return this;
    }

    void OnShowComplete()
    {
        loadRoots.rideableRewardedType = rideableRewardedType;
        var completed = _onComplete;
        _onComplete = null;
        completed.Raise();
    }

    void OnHideComplete()
    {
        prop.Active = false;
        _onComplete = null;
    }
}
