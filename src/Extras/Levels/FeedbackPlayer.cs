/*
 * Plays its feedbacks in list order, raising Play before Haptic for each and skipping Haptic while
 * IsHapticActive is false.
 */
namespace Quenvar.Extras;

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
