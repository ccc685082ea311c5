using _Game.Scripts.Utilities;
using Quenvar.Engine;

namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Times the advertisements between scenes of play. One elapsed time serves all scenes.</summary>
public abstract class InterstitialHandler
{
    static float passedTime;

    static InterstitialHandler() => Statics.OnReset(() => (passedTime, ActivityHandler) = (0, new(true)));

    /// <summary>Whoever must not be interrupted holds advertisements off here, under an id.</summary>
    public static ActivityHandler ActivityHandler { get; private set; } = new(true);

    public static void ResetTimer() => passedTime = 0;

    /// <summary>Puts the next advertisement off by seconds.</summary>
    public static void DelayInterstitialTimer(float delay) => passedTime = MathF.Max(0, passedTime - delay);
}
