using static System.MathF;

namespace Quenvar.Art;

/// <summary>
/// Adds a large hand that swings at a sleeper's head, from the left or from the right, and is gone.
/// Hidden until somebody shows it and plays one of its states.
/// </summary>
public static class SlapHandBuilder
{
    /// <summary>Seconds until the hand meets the head.</summary>
    public const float HitSeconds = 0.45f;

    const string FromLeft = "From the left", FromRight = "From the right";

    const float SwingSeconds = 0.8f, Reach = 0.95f, Height = 1.15f;

    /// <summary>The states of the hand's clip player, in the order in which they take turns.</summary>
    public static readonly NameHash[] Swings = [FromLeft, FromRight];

    static readonly MotionClip[] Clips = [MakeSwing(FromLeft, 1), MakeSwing(FromRight, -1)];

    public static MotionClipPlayer Build(SceneObject sleeper) => Scenes.CreateInactive("Slap", sleeper, made =>
    {
        var hand = made.Put(GloveModels.Single, name: "Hand").Tint(0xFFC93A);
        var player = made.Add<MotionClipPlayer>(it =>
        {
            it.Clips = Clips;
            it.Target = hand;
        });
        player.OnClipEnd += () => made.Active = false;
    }).Find<MotionClipPlayer>()!;

    /// <summary>A state in which the hand draws back, strikes through the head, and vanishes on the other side.</summary>
    static MotionClip MakeSwing(string name, int side) => new(name, SwingSeconds, pose: (player, seconds) =>
    {
        var hand = (SceneObject)player.Target!;
        float back = Numbers.Smooth(seconds / 0.3f), strike = Numbers.Smooth((seconds - 0.3f) / 0.3f);
        float away = Numbers.Smooth((seconds - 0.62f) / 0.18f);
        float at = -Reach - 0.25f * back + (2 * Reach + 0.25f) * strike;
        hand.LocalPosition = new(side * at, Height - 0.12f * Sin(strike * PI), 0.1f);
        hand.LocalEulerAngles = new(0, side * 90, 0);
        hand.LocalRotation *= Angles.ToQuaternion(new(-25 * back + 60 * strike, 0, 0));
        hand.LocalScale = new(Numbers.Smooth(seconds / 0.15f) * (1 - away) + 0.001f);
    });
}
