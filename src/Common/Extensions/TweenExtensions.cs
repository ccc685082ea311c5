namespace PlovikStudio.Utilities.Extensions;

/// <summary>Numbers that count up or down where they are shown.</summary>
public static class TweenExtensions
{
    /// <summary>Counts from the number shown now; throws if the text is none.</summary>
    public static void DoParsedText(this UiText text, int end, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Tween.Count(text, int.Parse(text.Text), end, seconds, amount => text.Text = amount.ToString()).Ease(ease).Delay(delay);
}
