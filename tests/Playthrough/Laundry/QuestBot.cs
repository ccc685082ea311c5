using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays the laundry and claims every reward as soon as the quest button says that there is one. In between he buys the carpet shop and works there
/// for a while.
/// </summary>
sealed class QuestBot : Bot
{
    const float Pause = 1.2f, LookEvery = 10;
    const double TripStart = 22 * 60, TripEnd = 34 * 60;

    readonly LaundryBot _player = new(takesGifts: true) { Wish = FindWish };
    readonly HashSet<PlovikStudio.RemoteConfigs.QuestItem> _seen = [];
    readonly WayToCarpets _way = new(needsMachines: false);
    readonly CarpetBot _carpets = new();
    double _next;
    int _diamonds, _earned;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        .. _player.Figures,
        ("quests_claimed", QuestTracker.Instance.QuestProgressions.Values.Count(quest => quest.hasClaimed)),
        ("diamonds_earned", _earned),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!SceneController.Instance || SceneManager.Instance.isSceneChanging || !QuestTracker.Instance.HasBeenInitialized)
        {
            _player.Play(hands);
            return;
        }
        foreach (var (quest, progress) in QuestTracker.Instance.QuestProgressions)
            if (progress.hasClaimed && _seen.Add(quest))
                Console.WriteLine($"claimed\t{quest.questDescription}\t{Clock.GameTime / 60:0.0}\t{_earned}");
        _earned += Math.Max(0, IdleInventory.TotalDiamond - _diamonds);
        _diamonds = IdleInventory.TotalDiamond;
        var window = Scenes.FindFirst<QuestController>()!;
        bool isAway = SceneController.activeSceneType != SceneType.Laundry;
        if (Clock.GameTime is > TripStart and < TripEnd && (isAway || !window.panelFader.panel.Active && !Shopper.OpenWindow)) Travel(hands);
        else if (isAway) GoHome(hands);
        else if (!window.panelFader.panel.Active
            && (Clock.RealTime < _next || Shopper.OpenWindow || !QuestTracker.Instance.questionMarkGo.ActiveInScene))
            _player.Play(hands);
        else Claim(hands, window);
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

    static Offer? FindWish() => QuestTracker.Instance.normalQuestController.questUis
        .Where(row => row && row.activeQuestItem is { questType: QuestType.UpgradeItem } quest && !QuestTracker.Instance.HasQuestCompeted(quest))
        .Select(row => Offers.Training(row.activeQuestItem!)).FirstOrDefault(offer => offer is not null);

    void Claim(PlayerHands hands, QuestController window)
    {
        hands.Stick = default;
        if (Clock.RealTime < _next) return;
        _next = Clock.RealTime + Pause;
        if (!window.panelFader.panel.Active) hands.Tap("QuestButton");
        else if (QuestTracker.Instance.dailyQuestController.claimButton.Find<UiButton>()!.Interactable) hands.Tap("ClaimDay");
        else if (QuestTracker.Instance.normalQuestController.questUis.Find(row => row && row.claimButton.IsUsable) is var row && row)
            hands.Tap(row.claimButton.Rect.ScreenCentre);
        else if (!QuestTracker.Instance.questionMarkGo.Active && window.panelFader.closeButton!.TryPress()) _next += LookEvery;
    }
}
