/*
 * Switches between four panels and starts the loading of the one that is shown. OnCreate ties the
 * tab buttons to the Show methods, and OnStart then presses the first tab, so the first loading
 * takes the same path as a player's press. The adapter is fetched in OnEnable and shared through
 * _server by the profile, the avatars and the notification event. Lists load through their own
 * scrollers, which keep their state and report failures.
 */
using Nakama;

namespace ZandrelSDK;

/// <summary>The game server's screen, beside the demonstration screen: four lists, one at a time, below the player's profile.</summary>
public sealed class NakamaExample : Component
{
    const string PrizeKey = "prize";

    public SceneObject leaderboardContainer = null!, tournamentContainer = null!;
    public UiButton btnLeaderboard = null!, btnTournament = null!, btnAvatar = null!, btnNotification = null!;
    public LeaderboardScroller scrollerLeaderboards = null!;
    public TournamentScroller scrollerTournaments = null!;
    public NotificationScroller scrollerNotifications = null!;
    public AvatarScroller scrollerAvatar = null!;
    public PlayerInfo? playerInfo;

    /// <summary>
    /// Kept from OnEnable so that OnDisable removes the handler from the same adapter that it was
    /// added to.
    /// </summary>
    INakamaAdapter? _server;

    /// <summary>Loads the leaderboards anew; called by a button. Their list logs and shows by itself what goes wrong.</summary>
    public void OnGetLeaderboardsClick() => _ = scrollerLeaderboards.GetLeaderboards();

    public void OnGetTournamentsClick() => _ = scrollerTournaments.GetTournaments();

    public void OnGetNotificationsClick() => _ = scrollerNotifications.ListNotifications();

    /// <summary>Closes the screen; called by its button.</summary>
    public void OnGoBackClick() => LoadAsyncManager.UnloadSceneAsync(Object.Scene.Name, static () => { });

    protected override void OnCreate()
    {
        btnLeaderboard.onClick.Add(ShowLeaderboards);
        btnTournament.onClick.Add(ShowTournaments);
        btnNotification.onClick.Add(ShowNotifications);
        btnAvatar.onClick.Add(ShowAvatars);
    }

    protected override void OnEnable()
    {
        _server = Zandrel.NakamaAdapter;
        if (_server.IsAlive()) _server.OnReceivedNotification += OnReceivedNotification;
    }

    protected override void OnDisable()
    {
        if (_server.IsAlive()) _server.OnReceivedNotification -= OnReceivedNotification;
    }

    protected override void OnStart()
    {
        Show(leaderboardContainer);
        if (!_server.IsAlive()) return;
        ZandrelLogger.Log($"Nakama user id: {_server.User.Id}");
        ZandrelLogger.Log($"Nakama username: {_server.User.Username}");
        if (playerInfo) playerInfo.Setup(_server.User);
        // Works only because OnCreate has already added ShowLeaderboards to this button.
        btnLeaderboard.TryPress();
    }

    void ShowLeaderboards()
    {
        Show(leaderboardContainer);
        // None means never asked. After a failure the state is Failed, so changing tabs does not
        // ask again; OnGetLeaderboardsClick does.
        if (scrollerLeaderboards.State == ScrollerViewState.None) OnGetLeaderboardsClick();
    }

    void ShowTournaments()
    {
        Show(tournamentContainer);
        if (scrollerTournaments.State == ScrollerViewState.None) OnGetTournamentsClick();
    }

    void ShowNotifications()
    {
        Show(scrollerNotifications.Object);
        if (scrollerNotifications.State == ScrollerViewState.None) OnGetNotificationsClick();
    }

    void ShowAvatars()
    {
        Show(scrollerAvatar.Object);
        // Unlike the other tabs, this one fetches on each press, with the address that the user
        // has at that moment. It needs a live server because the address comes from its user.
        if (_server.IsAlive()) _ = scrollerAvatar.FetchAvatars(_server.User.AvatarUrl, OnAvatarSelected);
    }

    void OnAvatarSelected(AvatarViewModel chosen)
    {
        // Changes only the local user and the text field; the server hears of it when
        // PlayerInfo.UpdateUser runs.
        if (playerInfo) playerInfo.SetAvatar(chosen.Url);
    }

    void Show(SceneObject panel)
    {
        // Each panel is compared with the chosen one, so showing one hides the other three. A list
        // that got its data while hidden fills its cells when this enables it.
        tournamentContainer.Active = panel == tournamentContainer;
        leaderboardContainer.Active = panel == leaderboardContainer;
        scrollerNotifications.Object.Active = panel == scrollerNotifications.Object;
        scrollerAvatar.Object.Active = panel == scrollerAvatar.Object;
    }

    static void OnReceivedNotification(Notification notification)
    {
        if (notification.Code != NotificationCode.EarnedReward) return;
        // The value may be of any type, so it goes through text: 50 becomes "50" and is logged as
        // 50 coins, while "2.5" or a missing prize fails to parse and is passed over.
        string? prizeText = Utils.InvariantCultureToString(notification.ContentDict?.GetValueOrDefault(PrizeKey));
        if (int.TryParse(prizeText, out int prize)) ZandrelLogger.Log($"User earned prize {prize} coins.");
    }
}
