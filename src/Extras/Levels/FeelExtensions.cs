namespace _Game.Scripts;

/// <summary>Something to be seen or heard, a vibration, or both together.</summary>
public sealed record Feedback(Action? Play, Action? Haptic = null)
{
    public bool IsHapticActive { get; set; } = true;
}

/// <summary>Several feedbacks that belong to one moment.</summary>
public sealed class FeedbackPlayer
{
    public readonly List<Feedback> feedbacks = [];

    public void PlayFeedbacks()
    {
        foreach (var feedback in feedbacks)
        {
            feedback.Play.Raise();
            if (feedback.IsHapticActive) feedback.Haptic.Raise();
        }
    }
}

/// <summary>Lets feedbacks keep to the player's settings.</summary>
public static class FeelExtensions
{
    public static void PlayFeedbacksHapticEnabled(this FeedbackPlayer player)
    {
        foreach (var feedback in player.feedbacks) feedback.IsHapticActive = PersistManager.Instance.HapticsEnabled;
        player.PlayFeedbacks();
    }
}
