namespace Quenvar.Playthrough;

/// <summary>Claims every reward as soon as the laundry's quest button says that there is one.</summary>
sealed class QuestClaimer
{
    const float Pause = 1.2f, EmptyWindowPause = 10;

    double _nextTap;

    /// <summary>There is something to claim, or the window is still open.</summary>
    public bool IsWanted => Window.panelFader.panel.Active
        || (Clock.RealTime >= _nextTap && !PopupShopper.OpenWindow && QuestTracker.Instance.questionMarkGo.IsActiveInScene);

    static QuestController Window => Scenes.FindFirst<QuestController>()!;

    /// <summary>Training that one of the quests in sight asks for.</summary>
    public static AvailableOffer? FindWish() => QuestTracker.Instance.normalQuestController.questUis
        .Where(row => row && row.activeQuestItem is { questType: QuestType.UpgradeItem } quest && !QuestTracker.Instance.HasQuestCompeted(quest))
        .Select(row => AvailableOffers.FindUpgrade(row.activeQuestItem!)).FirstOrDefault(offer => offer is not null);

    public void Claim(PlayerHands hands)
    {
        hands.Stick = default;
        if (Clock.RealTime < _nextTap) return;
        _nextTap = Clock.RealTime + Pause;
        var window = Window;
        if (!window.panelFader.panel.Active) hands.Tap("QuestButton");
        else if (QuestTracker.Instance.dailyQuestController.claimButton.Find<UiButton>()!.IsInteractable) hands.Tap("ClaimDay");
        else if (QuestTracker.Instance.normalQuestController.questUis.Find(row => row && row.claimButton.IsUsable) is var row && row)
            hands.Tap(row.claimButton.Rect.ScreenCentre);
        else if (!QuestTracker.Instance.questionMarkGo.Active && window.panelFader.closeButton!.TryPress()) _nextTap += EmptyWindowPause;
    }
}
