/*
 * Builds one endless sequence of hand turns when enabled and kills it by its tween id when
 * disabled, so that each showing begins again with both hands at zero.
 */
namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>A small clock whose hands run while it is shown.</summary>
public sealed class ClockAnimator : Component
{
    const int TweenId = 55512, Hours = 11, StepsPerHour = 12;
    /// <summary>
    /// Twelve steps of -30 degrees turn the minute hand by -360, one full round; at 0.25 s moving
    /// and 0.35 s resting that takes 7.2 s.
    /// </summary>
    const float StepSeconds = 0.25f, StepPause = 0.35f, StepDegrees = -30;

    public UiRect hourHand = null!, minuteHand = null!;

    protected override void OnEnable()
    {
        var round = Tweens.Sequence(this);
        for (int hour = 1; hour <= Hours; hour++)
            for (int step = 1; step <= StepsPerHour; step++)
            {
                round.Append(Turn(minuteHand, (step - 1) * StepDegrees, step * StepDegrees));
                // Join runs this beside the minute turn appended just before, so the hour hand
                // moves during the twelfth step.
                if (step == StepsPerHour) round.Join(Turn(hourHand, (hour - 1) * StepDegrees, hour * StepDegrees));
                round.AppendPause(StepPause);
            }
        round.Loops(Tween.EndlessLoops).Id(TweenId);
        hourHand.TurnDegrees = minuteHand.TurnDegrees = 0; // last, as each turn has put its hand where that begins
    }

    protected override void OnDisable() => Tweens.Kill(TweenId);

    static Tween Turn(UiRect hand, float from, float to) =>
        Tween.To(hand, static it => it.TurnDegrees, static (it, turn) => it.TurnDegrees = turn, to, StepSeconds).From(from).Ease(Ease.Linear);
}
