using _Game.Scripts.Scripts_Glimrod;

namespace _Game.Scripts;

/// <summary>
/// Turns a payout into a short burst of icons that fly to their counter; the wallet gets each share when its icon lands. Called by whoever
/// pays. Stands on a canvas that is never switched off. What is still in the air is the player's already: a quit pays it, and saves count it.
/// </summary>
public sealed class CurrencyFloater : Component
{
    const int MaxIcons = 20;

    public Template<FloaterCurrency> floaterCurrencyPrefab = null!;
    public Currency currency = null!;

    /// <summary>Seconds over which the icons of a burst set out.</summary>
    public float totalDuration = 0.2f;

    Payout _inFlight = null!;

    /// <summary>Pays from a place on the screen, with as many icons as suit the sum.</summary>
    public void EarnCurrency(Vector3 position, int earnValue, float delay = 0) => EarnCurrency(position, earnValue, iconCount: 0, delay);

    /// <summary>Pays from a place on the screen. The number of icons only counts if that is asked for.</summary>
    /// <param name="position">Where the icons set out, in pixels.</param>
    /// <param name="earnValue">The whole sum that is paid.</param>
    /// <param name="iconCount">Number of icons, if it isn't left to the sum.</param>
    /// <param name="delay">Seconds of game time before the first icon.</param>
    /// <param name="ignoresIconCount">Whether the sum decides on the number of icons.</param>
    public void EarnCurrency(Vector3 position, int earnValue, int iconCount, float delay, bool ignoresIconCount = true) =>
        StartRoutine(EarnCurrencies(position, earnValue, ignoresIconCount ? Math.Min(earnValue, MaxIcons) : iconCount, delay));

    /// <summary>Pays from a place in the world.</summary>
    public void EarnCurrencyFromWorld(Vector3 worldPosition, int earnValue, int iconCount, float delay) =>
        StartRoutine(EarnCurrencies(CameraRig.WorldToScreen(worldPosition) with { Z = 0 }, earnValue, iconCount, delay));

    /// <summary>Pays with an exact number of icons; start this routine on the floater.</summary>
    /// <param name="position">Where the icons set out, in pixels.</param>
    /// <param name="earnValue">The whole sum that is paid.</param>
    /// <param name="iconCount">Number of icons.</param>
    /// <param name="delay">Seconds of game time before the first icon.</param>
    /// <param name="pause">Seconds from one icon to the next; without it the burst takes its usual time.</param>
    public IEnumerator EarnCurrencies(Vector3 position, int earnValue, int iconCount, float delay, float? pause = null)
    {
        if (earnValue <= 0 || iconCount <= 0) yield break;
        Promise(earnValue);
        yield return delay > 0 ? Wait.Seconds(delay) : null;
        int each = earnValue / iconCount, rest = earnValue % iconCount;
        var spacing = Wait.RealSeconds(pause ?? totalDuration / iconCount);
        for (int i = 0; i < iconCount; i++)
        {
            var icon = floaterCurrencyPrefab.Create(Object, made => made.currency = currency);
            icon.onArrive += Pay;
            icon.Init(position, i == iconCount - 1 ? each + rest : each);
            yield return spacing;
        }
    }

    /// <summary>Counts a sum as the player's from now on. Whoever lets it fly pays it when it lands.</summary>
    public void Promise(int value) => _inFlight.Add(value);

    public void Pay(int value) => _inFlight.Pay(value);

    protected override void OnCreate() => _inFlight = new(0, currency, hasBonus: false);
}
