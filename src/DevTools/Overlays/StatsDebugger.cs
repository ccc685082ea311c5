/*
 * Rewrites a readout of wardrobe bonuses on frames whose number divides by ten. OnFrame keeps its
 * player brain until that is gone or inactive, then searches anew, and leaves the old text
 * standing if none is found. ListBonuses joins the wardrobe totals with the character's record,
 * and Add collects the lines in one reused builder.
 */
using System.Globalization;
using System.Text;

namespace _Game.Scripts;

/// <summary>Says what the player can do with all that he wears. Looks again every tenth frame while it is shown.</summary>
public sealed class StatsDebugger : Component
{
    const int FramesBetweenUpdates = 10, UsualIncome = 3;
    const string Separator = "\n-------------------------\n";

    public UiText details = null!;

    readonly StringBuilder _text = new();
    PlayerBrain? _playerBrain;

    protected override void OnFrame()
    {
        if (Clock.Frame % FramesBetweenUpdates != 0) return;
        // Each scene has a brain of its own.
        if (!_playerBrain || !_playerBrain.IsActiveAndEnabled) _playerBrain = Scenes.FindFirst<PlayerBrain>();
        if (!_playerBrain) return;
        Tweens.Complete(details);
        _text.Clear();
        ListBonuses(InventoryController.Instance.WardrobeItemProperties, _playerBrain);
        details.Text = _text.Length > 0 ? _text.ToString() : "HAS NO EXTRA BENEFITS";
    }

    void ListBonuses(WardrobeItemProperties bonus, PlayerBrain brain)
    {
        // The totals say 0 where nothing adds anything.
        var record = brain.Character.PersistData;
        // The cast drops the fraction: 50 percent makes 4.5 of the usual 3, shown as 4.
        if (bonus.extraIncome is { } incomePercent and not 0)
            Add($"INCOME IS: {(int)((incomePercent + 100) / 100 * UsualIncome)}(+%{incomePercent:0.##})");
        if (bonus.extraStackSpeed is { } stackSpeedPercent and not 0)
        {
            // The percentage raises speed, so it divides the time: 100 percent halves the
            // duration.
            float seconds = record.stackDuration / LaundryRemoteConfig.Current.playerStackSpeedFactor / (stackSpeedPercent / 100 + 1);
            Add($"STACK DURATION IS: {seconds:0.###}(-%{stackSpeedPercent:0.##})");
        }
        if (bonus.extraMovementSpeed is { } movementSpeedPercent and not 0)
        {
            float speed = record.movementSpeed * brain.movementSpeedFactor * brain.rideableSpeedBoost;
            Add($"MOVEMENT SPEED IS: {speed * (movementSpeedPercent + 100) / 100:0.##}(+%{movementSpeedPercent:0.##})");
        }
        // Flat items join the base before the percentage: base 4, 2 items and 50 percent give 9.
        if (bonus.extraStackCapacity is { } capacityPercent && bonus.extraStackCapacityNonPercent is { } items and not 0)
            Add($"CAPACITY IS: {(int)((capacityPercent + 100) / 100 * (items + record.collectCapacity))}(+{items}/+%{capacityPercent:0.##})");
    }

    /// <summary>
    /// Taking a FormattableString delays formatting until here, so decimals get a point in every
    /// locale.
    /// </summary>
    void Add(FormattableString line) => _text.Append(line.ToString(CultureInfo.InvariantCulture)).Append(Separator);
}
