/*
 * Each extension method hands Tween.To its target, a getter, a setter, the end value and the
 * seconds, and returns the resulting tween. The lambdas are static and get the target as an
 * argument, so they capture nothing. Whole values such as colours go through as they are, while
 * single axes and paddings are converted on the way in and out.
 */
namespace Quenvar.Engine;

/// <summary>Tweens of what interface elements look like and where they lie. Their target is the component they are called on.</summary>
public static class UiTweens
{
    public static Tween FadeTo(this UiGroup group, float alpha, float seconds) =>
        Tween.To(group, static it => it.Alpha, static (it, value) => it.Alpha = value, alpha, seconds);

    public static Tween FadeTo(this UiGraphic graphic, float alpha, float seconds) =>
        Tween.To(graphic, static it => it.Alpha, static (it, value) => it.Alpha = value, alpha, seconds);

    public static Tween ColourTo(this UiGraphic graphic, Rgba colour, float seconds) =>
        Tween.To(graphic, static it => it.Colour, static (it, value) => it.Colour = value, colour, seconds);

    public static Tween FillTo(this UiImage image, float share, float seconds) =>
        Tween.To(image, static it => it.FillShare, static (it, value) => it.FillShare = value, share, seconds);

    public static Tween AnchoredMoveTo(this UiRect rect, Vector2 place, float seconds) =>
        Tween.To(rect, static it => it.AnchoredPosition, static (it, value) => it.AnchoredPosition = value, place, seconds);

    /// <summary>
    /// The setter puts X into the position as it stands at that moment, so a Y changed meanwhile,
    /// say by AnchoredMoveYTo, is kept.
    /// </summary>
    public static Tween AnchoredMoveXTo(this UiRect rect, float x, float seconds) =>
        Tween.To(rect, static it => it.AnchoredPosition.X,
            static (it, value) => it.AnchoredPosition = it.AnchoredPosition with { X = value }, x, seconds);

    public static Tween AnchoredMoveYTo(this UiRect rect, float y, float seconds) =>
        Tween.To(rect, static it => it.AnchoredPosition.Y,
            static (it, value) => it.AnchoredPosition = it.AnchoredPosition with { Y = value }, y, seconds);

    public static Tween PaddingTo(this UiFlow flow, Margins padding, float seconds) =>
        Tween.To(flow, static it => ToVector(it.Padding),
            static (it, value) => it.Padding = new(value.X, value.Y, value.Z, value.W), ToVector(padding), seconds);

    /// <summary>
    /// The order must match the one in which PaddingTo passes X, Y, Z and W back to Margins, or
    /// edges would trade places.
    /// </summary>
    static Vector4 ToVector(Margins edges) => new(edges.Left, edges.Right, edges.Top, edges.Bottom);
}
