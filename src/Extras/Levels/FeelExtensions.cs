/*
 * Copies the haptics setting into each feedback before playing; the flags stay that way for later
 * plain PlayFeedbacks calls.
 */
using Quenvar.Extras;

namespace _Game.Scripts;

/// <summary>Lets feedbacks keep to the player's settings.</summary>
public static class FeelExtensions
{
    public static void PlayFeedbacksHapticEnabled(this FeedbackPlayer player)
    {
        foreach (var feedback in player.feedbacks) feedback.IsHapticActive = PersistManager.Instance.HapticsEnabled;
        player.PlayFeedbacks();
    }
}
