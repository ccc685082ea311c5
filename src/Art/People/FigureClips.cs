namespace Quenvar.Art;

/// <summary>
/// The states of a figure's clip player and the flags that it answers to. All states start from how the figure stands or travels at the
/// moment, so even a state without end keeps its feet on the ground.
/// </summary>
public static class FigureClips
{
    /// <summary>Makes a pose out of another one and the seconds since its beginning.</summary>
    public delegate BodyPose Change(in BodyPose pose, float seconds);

    /// <summary>A flag of the player and the pose that it lays over all states.</summary>
    public readonly record struct Hold(NameHash Flag, Change Change);

    public const string Idle = "Idle", Wave = "HandWave", Happy = "Happy", Angry = "Angry", Stuck = "Stuck", Work = "Processing", Doze = "Lazy";

    /// <summary>Raised by a figure that has got stuck in its sleep, whenever it starts up. Its number "StuckRand" chooses how it goes on.</summary>
    public const string NapOver = "NapOver";

    /// <summary>A super worker puts on his cape, and the moment in which it hangs.</summary>
    public const string Dress = "Dress", CapeOn = "CapeOn";

    /// <summary>Length of the state <see cref="Dress"/> in seconds.</summary>
    public const float DressSeconds = 0.9f;

    const float EndlessSeconds = 3600, NapSeconds = 4, GreetPeriodSeconds = 3.4f, GreetSeconds = 1.8f;

    /// <summary>The ways to take a nap. Kept, as naming them anew in each frame would cost memory.</summary>
    static readonly Change[] Naps = [ActingPoses.Doze, ActingPoses.Sway];

    public static readonly MotionClip[] All =
    [
        MakeClip(Idle, EndlessSeconds, Travel), MakeClip("Walk", EndlessSeconds, Travel), MakeClip("Run", EndlessSeconds, Travel),
        MakeClip(Work, EndlessSeconds, ActingPoses.Work), MakeClip(Doze, EndlessSeconds, ActingPoses.Doze),
        MakeClip("Dancing", EndlessSeconds, ActingPoses.Dance), MakeClip("Sleep", EndlessSeconds, ActingPoses.Sleep),
        new(Stuck, NapSeconds, loops: true, static (player, seconds) =>
            ((Figure)player.Target!).ApproachPose(Naps[player.GetInt("StuckRand") == 0 ? 0 : 1], seconds, player.Weight),
            new MotionClipEvent(NapSeconds, NapOver)),
        new(Dress, DressSeconds, loops: false,
            static (player, seconds) => ((Figure)player.Target!).ApproachPose(ActingPoses.Dress, seconds, player.Weight),
            new MotionClipEvent(DressSeconds / 2, CapeOn)) { FadeSeconds = 0.15f },
        MakeClip(Wave, 1.7f, ActingPoses.Wave), MakeClip(Happy, 1.4f, ActingPoses.Cheer), MakeClip(Angry, 1.6f, ActingPoses.Rage),
    ];

    /// <summary>All flags that change how a figure holds itself. Later ones go over earlier ones.</summary>
    public static readonly Hold[] Holds =
    [
        new("IsSitting", HoldingPoses.Sit), new("WithHoverboard", HoldingPoses.RideHoverboard), new("WithBroom", HoldingPoses.RideBroom),
        new("WithCarpet", HoldingPoses.RideCarpet), new("UsingFoamer", PushMachine), new("UsingWaterCleaner", PushMachine),
        new("UsingBugMachine", PushMachine), new("UsingCouchCleaner", PushMachine), new("isUsingCarwash", HoldingPoses.AimLance),
        new("isWavingHand", KeepWaving), new("IsCarrying", static (in pose, _) => HoldingPoses.HoldLoad(pose)),
    ];

    /// <summary>Waves again and again, with pauses.</summary>
    static BodyPose KeepWaving(in BodyPose pose, float seconds)
    {
        float at = seconds % GreetPeriodSeconds;
        return BodyPose.Mix(pose, ActingPoses.Wave(pose, at), Numbers.Smooth(MathF.Min(1, MathF.Min(at, GreetSeconds - at) * 5)));
    }

    static BodyPose PushMachine(in BodyPose pose, float seconds) => HoldingPoses.PushMachine(pose);

    /// <summary>Standing, walking and running are one: the figure's speed tells them apart.</summary>
    static BodyPose Travel(in BodyPose pose, float seconds) => pose;

    static MotionClip MakeClip(string name, float lengthSeconds, Change change) =>
        new(name, lengthSeconds, loops: lengthSeconds == EndlessSeconds,
            (player, seconds) => ((Figure)player.Target!).ApproachPose(change, seconds, player.Weight)) { FadeSeconds = 0.2f };
}
