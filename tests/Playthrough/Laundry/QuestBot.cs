/*
 * Decides in each frame which helper gets the hands: the laundry player, the quest claimer, one of
 * the two bots for the carpet trip, or GoHome. Until the quest tracker is initialised, the laundry
 * player has them alone. After that, Play first books new claims and diamonds, then chooses by
 * game time, active scene and whether a claim is waiting.
 */
namespace Quenvar.Playthrough;

/// <summary>
/// Plays the laundry and claims every reward as soon as the quest button says that there is one.
/// In between he buys the carpet shop and works there for a while.
/// </summary>
sealed class QuestBot : Bot
{
    const double TripStartSeconds = 22 * 60, TripEndSeconds = 34 * 60;

    readonly LaundryBot _player = new(takesFreeOffers: true) { Wish = QuestClaimer.FindWish };
    readonly QuestClaimer _quests = new();
    readonly HashSet<PlovikStudio.RemoteConfigs.QuestItem> _claimedQuests = [];
    readonly WayToCarpetsBot _wayToCarpets = new(needsMachines: false);
    readonly CarpetBot _carpets = new();
    int _diamonds, _earnedDiamonds;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        .. _player.Figures,
        ("quests_claimed", QuestTracker.Instance.QuestProgressions.Values.Count(quest => quest.hasClaimed)),
        ("diamonds_earned", _earnedDiamonds),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay || !QuestTracker.Instance.HasBeenInitialized)
        {
            _player.Play(hands);
            return;
        }
        // Add returns true only the first time, so a quest is printed once. The printed diamonds
        // are those booked up to the last frame, as the sum is brought up to date below.
        foreach (var (quest, progress) in QuestTracker.Instance.QuestProgressions)
            if (progress.hasClaimed && _claimedQuests.Add(quest))
                Console.WriteLine($"claimed\t{quest.questDescription}\t{Clock.GameTime / 60:0.0}\t{_earnedDiamonds}");
        // Only rises count, so spending takes nothing away: a balance going 10, 4, 9 adds 0 and
        // then 5. The first look adds all that he owns already, since _diamonds starts at 0.
        _earnedDiamonds += Math.Max(0, IdleInventory.TotalDiamond - _diamonds);
        _diamonds = IdleInventory.TotalDiamond;
        bool isAway = SceneController.activeSceneType != SceneType.Laundry;
        // Claims and windows can delay the departure, but once he is away they no longer interrupt
        // the trip.
        if (Clock.GameTime is > TripStartSeconds and < TripEndSeconds && (isAway || !_quests.IsWanted && !PopupShopper.OpenWindow)) Travel(hands);
        else if (isAway) GoHome(hands);
        else if (_quests.IsWanted) _quests.Claim(hands);
        else _player.Play(hands);
    }

    void Travel(PlayerHands hands)
    {
        bool isHome = SceneController.activeSceneType == SceneType.Laundry;
        _player.Habit = isHome && IdleInventory.TotalMoney < Buildings.CarpetHouse.cost.amount ? Habit.Idling : Habit.Buying;
        Bot bot = _player.Habit == Habit.Idling ? _player : SceneController.activeSceneType == SceneType.Carpet ? _carpets : _wayToCarpets;
        bot.Play(hands);
    }

    static void GoHome(PlayerHands hands)
    {
        hands.Stick = default;
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
    }
}
