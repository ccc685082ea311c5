using System.Globalization;
using System.Text;

namespace _Game.Scripts;

/// <summary>Says what the player can do with all that he wears. Looks again every tenth frame while it is shown.</summary>
public sealed class StatsDebugger : Component
{
    const int Pause = 10, UsualIncome = 3;
    const string Line = "\n-------------------------\n";

    public UiText details = null!;

    readonly StringBuilder _text = new();
    PlayerBrain? _playerBrain;

    protected override void OnFrame()
    {
        if (Clock.Frame % Pause != 0) return;
        // Each scene has a brain of its own.
        if (!_playerBrain || !_playerBrain.IsOn) _playerBrain = Scenes.FindFirst<PlayerBrain>();
        if (!_playerBrain) return;
        Tweens.Complete(details);
        _text.Clear();
        List(InventoryController.Instance.WardrobeItemProperties, _playerBrain);
        details.Text = _text.Length > 0 ? _text.ToString() : "HAS NO EXTRA BENEFITS";
    }

    void List(WardrobeItemProperties bonus, PlayerBrain brain)
    {
        // The totals say 0 where nothing adds anything.
        var you = PlayerCharacter.Current.PersistData;
        if (bonus.extraIncome is { } income and not 0) Add($"INCOME IS: {(int)((income + 100) / 100 * UsualIncome)}(+%{income:0.##})");
        if (bonus.extraStackSpeed is { } hands and not 0)
            Add($"STACK DURATION IS: {you.stackDuration / GameManager.configs.playerStackSpeedFactor / (hands / 100 + 1):0.###}(-%{hands:0.##})");
        if (bonus.extraMovementSpeed is { } feet and not 0)
        {
            float speed = you.movementSpeed * brain.movementSpeedFactor * brain.rideableSpeedBoost;
            Add($"MOVEMENT SPEED IS: {speed * (feet + 100) / 100:0.##}(+%{feet:0.##})");
        }
        if (bonus.extraStackCapacity is { } share && bonus.extraStackCapacityNonPercent is { } items and not 0)
            Add($"CAPACITY IS: {(int)((share + 100) / 100 * (items + you.collectCapacity))}(+{items}/+%{share:0.##})");
    }

    void Add(FormattableString line) => _text.Append(line.ToString(CultureInfo.InvariantCulture)).Append(Line);
}
