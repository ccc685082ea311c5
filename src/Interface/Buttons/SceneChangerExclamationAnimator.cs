namespace _Game.Scripts.Carpet;

/// <summary>Draws the eye to the way to the town until that was used once. Called by the laundry's rule for the button, and by the button.</summary>
public sealed class SceneChangerExclamationAnimator : ExclamationAnimator
{
    const string KnownKey = "exc";

    /// <summary>The player has used the button and knows it.</summary>
    public bool animLock;

    public void TryToInit()
    {
        if (Preferences.GetInt(KnownKey) == 1) StopAnimate();
        else StartAnimate();
    }

    public void OnButtonClick()
    {
        animLock = true;
        Preferences.SetInt(KnownKey, 1);
        Preferences.Flush();
        StopAnimate();
    }

    public override void StartAnimate()
    {
        if (!animLock) base.StartAnimate();
    }
}
