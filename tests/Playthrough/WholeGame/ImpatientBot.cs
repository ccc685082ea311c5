/*
 * Takes turns between fooling about and proving that the player can still walk, with _frame as the
 * only clock. Until _visitEnd, Fool does random deeds and keeps the latest in _deeds. After that,
 * CalmDown clears away whatever FindHindrance names, and the stick is pushed at random until the
 * player has moved, which begins the next visit. If that takes longer than Patience, Complain logs
 * the hindrance with the deeds and sends him to town.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Playthrough;

/// <summary>
/// Somebody without patience: in the middle of anything he clicks on something else, has a break or an offer, or runs off to another business.
/// After a while he wants to walk on. If he can't, an error says why, and what he has done before.
/// </summary>
sealed class ImpatientBot : Bot
{
    // In frames, as time stands still while the store or an advertisement asks something.
    const int MaxVisit = 1800, MaxDeedPause = 60, Patience = 7200, ClosingPause = 60, TurnPause = 45;

    const int MaxPurse = 3000, RememberedDeeds = 60;
    const float StepDistance = 0.5f;

    /// <summary>
    /// Seeded with a single draw from GameRandom; what is drawn here later doesn't shift the game's
    /// own sequence.
    /// </summary>
    readonly Random _random = new(GameRandom.Int(0, int.MaxValue));
    readonly PathGuide _guide = new();
    readonly GoldenCarpetBreaker _breaker = new();
    readonly Queue<string> _deeds = new();
    Vector3? _goal;
    /// <summary>
    /// Where he was when last fooling about or hindered; only a distance from here counts as
    /// walking.
    /// </summary>
    Vector3 _restingPlace;
    int _frame, _visitEnd, _nextDeed, _visits;

    public override IEnumerable<(string Name, float Value)> Figures => [("visits", _visits)];

    public override void Play(PlayerHands hands)
    {
        // Counted before the early returns, so patience also runs out while no scene is shown.
        _frame++;
        // Let go in each frame, so that an Escape pressed below lasts until the next one and can
        // then be pressed anew.
        hands.Hold(Key.Escape, held: false);
        hands.Hold(Key.Space, held: _frame > _visitEnd); // a car that he has begun to wash
        if (!CurrentScene.IsShown || hands.IsTapping) return;
        var place = GameManager.Instance.playerMovement.Position;
        if (_frame < _visitEnd)
        {
            _restingPlace = place;
            Fool(hands);
            return;
        }
        string? hindrance = FindHindrance();
        if (hindrance is not null)
        {
            // Moves along while something hinders him, so that being carried about by the game
            // isn't taken for walking on.
            _restingPlace = place;
            CalmDown(hands);
        }
        else if (Vector3.Distance(_restingPlace, place) > StepDistance)
        {
            BeginVisit();
            return;
        }
        else if (_frame % TurnPause == 0) hands.Stick = Vector2.Normalize(new(_random.NextSingle() - 0.5f, _random.NextSingle() - 0.5f));
        // Without a hindrance, he was free but didn't get farther than half a unit, so the message
        // names the place.
        if (_frame > _visitEnd + Patience) Complain(hindrance ?? $"no way leads from {place}");
    }

    /// <summary>What keeps the player from going on; null if nothing does.</summary>
    static string? FindHindrance() =>
        App.Overlay is { } overlay ? $"{overlay}"
        : SceneManager.Instance.IsBetweenScenes ? "doors"
        : Ui.HasWindow ? $"a window: {Scenes.FindAll<Popup>().Find(static window => window.state == Popup.State.Showing)}"
        : !InputManager.Instance.IsPlayerFree ? "the stick is held"
        : SceneController.activeSceneType != SceneType.SceneSelection && !GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive
            ? "the way to town is shut"
        : null;

    /// <summary>
    /// The upper limits are exclusive: up to 2999 for each business, and 0 to 1799 frames. With 0,
    /// he has to walk on again straight away.
    /// </summary>
    void BeginVisit()
    {
        foreach (var business in Businesses.All) IdleInventory.EarnMoney(_random.Next(MaxPurse), business.Money);
        _visits++;
        _visitEnd = _frame + _random.Next(MaxVisit);
    }

    void Complain(string hindrance)
    {
        Log.Error($"The player can't go on in {SceneController.activeSceneType}: {hindrance}. Before that he did this:\n{string.Join('\n', _deeds)}");
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        // Sets a new _visitEnd, so that the same trouble is logged once and not in every frame
        // that follows.
        BeginVisit();
    }

    void Fool(PlayerHands hands)
    {
        // Runs in every frame between deeds too, so he keeps heading for the last zone chosen
        // until a hindrance turns up.
        if (_goal is { } goal && FindHindrance() is null) _guide.Lead(hands, goal);
        if (_frame < _nextDeed) return;
        _nextDeed = _frame + _random.Next(MaxDeedPause);
        string deed = DoSomething(hands);
        // Drops the oldest, so that an error tells of the last 60 deeds at most.
        if (_deeds.Count == RememberedDeeds) _deeds.Dequeue();
        _deeds.Enqueue($"{_frame} {deed}");
    }

    string DoSomething(PlayerHands hands)
    {
        // Of 20 equally likely numbers, 0 to 10 tap a button (55%), 11 to 13 press Escape and 14
        // to 16 choose a zone (15% each), and 17, 18 and 19 stand for one deed each (5%).
        switch (_random.Next(20))
        {
            case < 11:
                return Tap(hands);
            case < 14:
                hands.Hold(Key.Escape);
                return "Escape";
            case < 17:
                // Three kinds of zone share one list, so each single zone is equally likely,
                // whatever its kind.
                List<Component> zones = [.. Scenes.FindAll<Zone>(), .. Scenes.FindAll<RewardPopupZone>(), .. Scenes.FindAll<CarpetCleanerZone>()];
                if (zones.Count == 0) return "nothing";
                var zone = zones[_random.Next(zones.Count)];
                _goal = zone.Position;
                return $"to {zone.Object.Parent}";
            case 17:
                if (SceneController.Instance.InterstitialHandler is { } breaks) breaks.PassedSeconds = float.MaxValue;
                return "break";
            case 18:
                var proposer = GameManager.Instance.laundryPurchaseProposer;
                var offer = _random.GetItems(proposer.proposePopUpSettings.proposalContainer.ToArray(), 1)[0].productIDContainer.offerPrize;
                // An entry may have no offer; then nothing is shown, and the deed is noted without
                // a key.
                if (offer is not null) proposer.ForceShowingProposal(offer.offerKey, IAPTriggerEventKeys.Inventory);
                return $"offer {offer?.offerKey}";
            default:
                if (Scenes.FindFirst<GoldenCarpetController>() is var golden && golden && !golden.container.Active && FindHindrance() is null)
                {
                    golden.GoToGoldenCarpet();
                    return "golden carpet";
                }
                // A goal is a position in the business he is leaving, so it is forgotten.
                _goal = null;
                if (Clock.TimeScale > 0) SceneManager.Instance.ChangeScene(Businesses.All[_random.Next(Businesses.All.Length)].Type);
                return "away";
        }
    }

    /// <summary>Taps a button, mostly one of those that lie in front.</summary>
    string Tap(PlayerHands hands)
    {
        // Buttons without a canvas are left out, as the sorting order is read from it below.
        var buttons = Scenes.FindAll<UiButton>().Where(static button => button.IsUsable && button.Rect.Canvas).ToList();
        if (buttons.Count == 0) return "nothing";
        int front = buttons.Max(static button => button.Rect.Canvas!.SortingOrder);
        // Three times out of four only the topmost canvas stays: with orders 0 and 10, the buttons
        // at 0 go.
        if (_random.Next(4) > 0) buttons.RemoveAll(button => button.Rect.Canvas!.SortingOrder < front);
        var tapped = buttons[_random.Next(buttons.Count)];
        // The tap goes to a point on the screen and not to the button itself.
        hands.Tap(tapped.Rect.ScreenCentre);
        return $"{tapped.Object.Parent}/{tapped.Object}";
    }

    /// <summary>Closes what is open, and finishes what can't be closed.</summary>
    void CalmDown(PlayerHands hands)
    {
        hands.Stick = default;
        if (_frame % ClosingPause == 0) EndLessons();
        if (Ui.HasWindow || App.Overlay is not null)
        {
            // Escape comes at frames 60, 120 and so on, and a random tap halfway between, at 90,
            // for windows that Escape doesn't close.
            if (_frame % ClosingPause == 0) hands.Hold(Key.Escape);
            else if (_frame % ClosingPause == ClosingPause / 2) Tap(hands);
        }
        else if (Scenes.FindFirst<GoldenCarpetController>() is var golden && golden && golden.container.Active) _breaker.Work(hands);
    }

    /// <summary>Until they are over, there is no way to town.</summary>
    static void EndLessons()
    {
        if (!PersistManager.Instance.IsOnboardingDone) LaundryLesson.End();
        if (Scenes.FindFirst<CarpetTutorial>() is var carpets && carpets && !carpets.IsTutorialCompleted)
        {
            carpets.IsTutorialCompleted = true;
            // FindHindrance looks at this same handler, so the flag alone wouldn't do: the button
            // has to be enabled for the carpet lesson as well.
            GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetEnabled(carpets.InstanceId);
        }
        if (Scenes.FindFirst<CarWashOnboarding>() is var yard && yard && !yard.isOnboardingDone) yard.SkipIntroBoarding();
    }
}
