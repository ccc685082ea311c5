namespace Quenvar.Monetisation;

/// <summary>Says on a button how long it takes until the next rewarded ad is ready. Shown by the button's owner; looks every frame.</summary>
public sealed class RewardedAdCountdown : Component
{
    public UiText text = null!;

    /// <summary>The text on the button, with {0} for the time.</summary>
    public string format = "{0}";

    int _shownSeconds = -1;

    protected override void OnFrame()
    {
        int seconds = AdsManager.Instance ? (int)MathF.Ceiling(AdsManager.Instance.SecondsToRewardedAd) : 0;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        text.Text = string.Format(format, seconds > 0 ? $"{seconds / 60}:{seconds % 60:00}" : "...");
    }
}
