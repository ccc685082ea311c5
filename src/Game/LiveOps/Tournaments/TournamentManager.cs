namespace _Game.Scripts;

/// <summary>
/// Finds out on its first frame whether there is a tournament. Without one it goes and takes the button along.
/// With one it leads from the button to the board or to where one joins, and lets the player's points count. Lives in the managers scene.
/// </summary>
public sealed class TournamentManager : Singleton<TournamentManager>
{
    /// <summary>Preference that holds the points which the tournament service hasn't confirmed.</summary>
    public const string ScoreKey = "player_score";

    const int StartDelayMilliseconds = 5;
    const float RegistrationHoldSeconds = 60;

    public TournamentButtonPanel tournamentButtonPanel = null!;
    public JoinTournamentPanel joinTournamentPanel = null!;
    public TournamentLeaderBoardPanel leaderBoardPanel = null!;
    public ButtonCorners buttons = null!;

    /// <summary>Whether there is a tournament.</summary>
    public bool isInit;

    /// <summary>Whether the player is invited stands in a file, so that is asked less often.</summary>
    static readonly Wait CheckWait = Wait.Seconds(1), InvitationWait = Wait.Seconds(20);

    readonly UnconfirmedPoints _unconfirmedPoints;
    DateTime _endDate = DateTime.MaxValue;
    Task<bool>? _registration;
    double _nextQuestionTime;

    public TournamentManager() => _unconfirmedPoints = new(this);

    /// <summary>Whether the tournament is over. False until its end is known.</summary>
    public bool IsTournamentEnded => _endDate < Clock.Now;

    /// <summary>Whoever has bought all of the laundry is asked to the practice cup, or whoever wants it earlier by his settings.</summary>
    static bool IsPlayerInvited => !TournamentAPI.IsPractice || Settings.Current.Services.Tournament.Present
        || BuildingUniqueKeyConnection.IsBuildingUnlocked(Buildings.Lounge.id);

    /// <summary>Lets points of the player count. They are lost if he doesn't take part, and wait until that is known.</summary>
    public void AddScore(int score) => MainThread.StartUnawaited(async () =>
    {
        if (_unconfirmedPoints.IsOpen && !await IsRegistered() || !this) return;
        _unconfirmedPoints.Add(score);
    });

    /// <summary>Leads the player to the board, or to where he can join. Bound to the tournament's button.</summary>
    public void TournamentPanelClicked() => MainThread.StartUnawaited(async () =>
    {
        var button = tournamentButtonPanel.tournamentButton;
        button.SetIndicator(true);
        _registration = null;
        bool isRegistered = await IsRegistered();
        if (!this) return;
        tournamentButtonPanel.Close();
        if (isRegistered)
        {
            joinTournamentPanel.Close();
            leaderBoardPanel.Open();
        }
        else
        {
            button.SetIndicator(false);
            joinTournamentPanel.Open();
        }
    });

    /// <summary>Opens the page with the player's profile. Bound to a small link.</summary>
    public void JoinButtonClicked() => App.OpenAddress(Settings.Current.Tournament.ProfilePage);

    public void SendPlayerDataEvent() => TournamentReports.TrySendPlayerData();

    /// <summary>Whether there is a tournament to show. One that is over stays for a while, so that players see how it ended.</summary>
    public async Task<bool> IsTournamentActive()
    {
        var configs = LaundryRemoteConfig.Current;
        if (!configs.isVistrelActive || !TournamentAPI.IsAvailable) return false;
        var (start, end) = (DateTime.MinValue, PersistManager.Instance.TournamentEndTime);
        if (await TournamentAPI.GetCurrentTournament() is { } listed) (start, end) = (listed.startTime, listed.endTime);
        else if (end <= Clock.Now) return false;
        if (!this) return false;
        _endDate = PersistManager.Instance.TournamentEndTime = end;
        return start <= Clock.Now && end >= Clock.Now.AddDays(-configs.tournamentOffsetDate);
    }

    protected override void OnStart() => MainThread.StartUnawaited(OpenIfActive);

    async Task OpenIfActive()
    {
        await Clock.DelayReal(StartDelayMilliseconds);
        if (!this) return;
        var configs = LaundryRemoteConfig.Current;
        if (configs.studioAccessToken.Length > 0) TournamentAPI.SetStudioAccessToken(configs.studioAccessToken);
        TournamentAPI.SetTournamentId(configs.tournamentId);
        bool isActive = await IsTournamentActive();
        if (!this) return;
        if (!isActive)
        {
            RemoveWithButton();
            return;
        }
        MainThread.StartUnawaited(TournamentAPI.SetPlayerId);
        isInit = true;
        if (TournamentAPI.IsPractice) StartRoutine(WaitForNextCup());
        if (PersistManager.Instance.HasVistrelShowed) tournamentButtonPanel.tournamentButton.Open();
        else StartRoutine(TryStartVistrelOnboarding());
        bool isRegistered = await IsRegistered();
        if (!this) return;
        _unconfirmedPoints.Open(isRegistered);
        if (!isRegistered) return;
        AnalyticsManager.Instance.isJoinedToTournament = true;
        SendPlayerDataEvent();
    }

    /// <summary>One practice cup follows the other, also while the game stays open.</summary>
    IEnumerator WaitForNextCup()
    {
        while (true)
        {
            if (IsTournamentEnded) yield return IsTournamentActive();
            yield return CheckWait;
        }
    }

    void RemoveWithButton()
    {
        var button = tournamentButtonPanel.tournamentButton;
        if (button)
        {
            Scenes.Destroy(button.Object.Parent!);
            MenuManager.Instance.RefreshButtons();
        }
        Scenes.Destroy(Object);
    }

    /// <summary>Whether the player takes part. If not, the service is only asked again after a minute, however often points come in.</summary>
    Task<bool> IsRegistered()
    {
        if (_registration is { IsCompleted: false }) return _registration;
        bool hasToken = !string.IsNullOrEmpty(TournamentAPI.TournamentPlayer.accessToken);
        if (_registration is not null && !hasToken && Clock.RealTime < _nextQuestionTime) return _registration;
        _nextQuestionTime = Clock.RealTime + RegistrationHoldSeconds;
        _registration = TournamentAPI.IsPlayerRegistered();
        return _registration;
    }

    /// <summary>Shows the tournament's button to a new player once he has learnt the laundry and nothing else wants his attention.</summary>
    IEnumerator TryStartVistrelOnboarding()
    {
        if (!IsPlayerInvited)
        {
            buttons.Show(ButtonType.Tournament, isShown: false);
            while (!IsPlayerInvited) yield return InvitationWait;
            buttons.Show(ButtonType.Tournament, isShown: true);
        }
        while (!PersistManager.Instance.IsOnboardingDone) yield return CheckWait;
        yield return Wait.Seconds(LaundryRemoteConfig.Current.vistrelFirstShowDelay);
        while (!QuietMoment.IsNowForNewcomers) yield return null;
        PersistManager.Instance.HasVistrelShowed = true;
        tournamentButtonPanel.Open();
    }
}
