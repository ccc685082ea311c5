namespace Quenvar.Playthrough;

/// <summary>
/// Plays the laundry and claims every reward as soon as the quest button says that there is one. In between he buys the carpet shop and works there
/// for a while.
/// </summary>
sealed class QuestBot : Bot
{
    const double TripStart = 22 * 60, TripEnd = 34 * 60;

    readonly LaundryBot _player = new(takesGifts: true) { Wish = QuestClaimer.FindWish };
    readonly QuestClaimer _quests = new();
    readonly HashSet<PlovikStudio.RemoteConfigs.QuestItem> _seen = [];
    readonly WayToCarpetsBot _way = new(needsMachines: false);
    readonly CarpetBot _carpets = new();
    int _diamonds, _earned;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        .. _player.Figures,
        ("quests_claimed", QuestTracker.Instance.QuestProgressions.Values.Count(quest => quest.hasClaimed)),
        ("diamonds_earned", _earned),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay || !QuestTracker.Instance.HasBeenInitialized)
        {
            _player.Play(hands);
            return;
        }
        foreach (var (quest, progress) in QuestTracker.Instance.QuestProgressions)
            if (progress.hasClaimed && _seen.Add(quest))
                Console.WriteLine($"claimed\t{quest.questDescription}\t{Clock.GameTime / 60:0.0}\t{_earned}");
        _earned += Math.Max(0, IdleInventory.TotalDiamond - _diamonds);
        _diamonds = IdleInventory.TotalDiamond;
        bool isAway = SceneController.activeSceneType != SceneType.Laundry;
        if (Clock.GameTime is > TripStart and < TripEnd && (isAway || !_quests.IsWanted && !Shopper.OpenWindow)) Travel(hands);
        else if (isAway) GoHome(hands);
        else if (_quests.IsWanted) _quests.Claim(hands);
        else _player.Play(hands);
    }

    void Travel(PlayerHands hands)
    {
        bool isHome = SceneController.activeSceneType == SceneType.Laundry;
        _player.Habit = isHome && IdleInventory.TotalMoney < Buildings.CarpetHouse.cost.amount ? Habit.Idling : Habit.Buying;
        Bot bot = _player.Habit == Habit.Idling ? _player : SceneController.activeSceneType == SceneType.Carpet ? _carpets : _way;
        bot.Play(hands);
    }

    static void GoHome(PlayerHands hands)
    {
        hands.Stick = default;
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
    }
}
