namespace _Game.Scripts;

/// <summary>
/// Where one writes a name and joins the tournament. While one writes, the line rises above the text. Its builder binds the handlers.
/// </summary>
public sealed class JoinTournamentPanel : PanelFader
{
    public const int MaxNameCharacters = 10;

    const float MoveSeconds = 0.2f, BoardDelay = 0.5f;

    /// <summary>Scale of the descriptions while nobody writes.</summary>
    const float DescriptionScale = 1.341168f;

    /// <summary>Number under which the attribution service knows that the player has joined a tournament.</summary>
    const int JoinedEventNumber = 36;

    public UiButton joinButton = null!;

    /// <summary>Looks of the join button with a name and without.</summary>
    public BoxLook enableButton, disableButton;

    /// <summary>The way out of the panel, off as soon as the player takes part, because the board comes by itself.</summary>
    public UiButton closeWebViewButton = null!;

    /// <summary>Texts that shrink while the player writes, if there is too little room for them.</summary>
    public List<SceneObject> descriptions = [];

    /// <summary>Where the line for the name rises to, and where it rests.</summary>
    public SceneObject inputTopPosition = null!, inputBottomPosition = null!;

    /// <summary>The line for the name, which rises while the player writes.</summary>
    public SceneObject inputField = null!;

    /// <summary>A part of the panel that is hidden while the player writes.</summary>
    public SceneObject winTournament = null!;

    public UiTextField rInputField = null!;
    public UiText maxCharacter = null!;

    /// <summary>Says what the player waits for, or why he can't join.</summary>
    public UiText notice = null!;

    string _userName = "";
    bool _isCheckingRegistration, _isWriting, _isInputMoving;
    Routine? _registration;
    Wait _registrationCheckWait = Wait.Seconds(0.5f);

    /// <summary>Takes over the name that the player writes, without spaces and accents, and shows it so.</summary>
    public void UpdateCurrentId(string text)
    {
        _userName = text.RemoveSpace().RemoveDiacritics();
        rInputField.SetQuietly(_userName);
    }

    public void UpdateMaxCharacter(string text) => maxCharacter.Text = $"{MaxNameCharacters - text.RemoveSpace().Length}";

    public void Change()
    {
        bool canJoin = _userName.Length > 0 && TournamentAPI.HasRegistration;
        joinButton.IsInteractable = canJoin;
        joinButton.Find<UiImage>()!.Box = canJoin ? enableButton : disableButton;
    }

    public void OnInputFiledSelect(string text)
    {
        if (_isWriting || _isInputMoving) return;
        _isWriting = _isInputMoving = true;
        foreach (var description in descriptions) description.LocalScale = default;
        winTournament.Active = false;
        Move(inputTopPosition, () =>
        {
            // The player may have left the line before it had risen.
            if (!rInputField.IsSelected) OnInputFiledDeSelect(text);
        });
    }

    public void OnInputFiledDeSelect(string text)
    {
        if (!_isWriting || _isInputMoving) return;
        _isWriting = false;
        _isInputMoving = true;
        Move(inputBottomPosition, () =>
        {
            winTournament.Active = true;
            foreach (var description in descriptions) description.LocalScale = new(DescriptionScale);
            if (rInputField.IsSelected) OnInputFiledSelect(text);
        });
    }

    public void OnJoinButtonClicked()
    {
        TournamentAPI.SetPlayerUsername(_userName);
        TournamentAPI.OpenRegistration();
        notice.Text = "Waiting until you have joined...";
        if (!_isCheckingRegistration) _registration = StartRoutine(AwaitRegistration());
    }

    public override void SetFade(bool isClosing, bool joyStickState)
    {
        base.SetFade(isClosing, joyStickState);
        if (isClosing)
        {
            _isInputMoving = false;
            TryCloseWebview();
            return;
        }
        closeWebViewButton.IsInteractable = true;
        notice.Text = TournamentAPI.HasRegistration ? "" : "Nobody can join at the moment.";
        OnInputFiledDeSelect("");
        Change();
    }

    /// <summary>Stops asking whether the player has registered.</summary>
    public void TryCloseWebview()
    {
        _registration?.Stop();
        _isCheckingRegistration = false;
    }

    protected override void OnDisable() => TryCloseWebview();

    protected override void OnStart() => _registrationCheckWait = Wait.Seconds(LaundryRemoteConfig.Current.tournamentJoinPanelApiRequestFrequency);

    /// <summary>Waits until the player takes part, then leads him to the board.</summary>
    IEnumerator AwaitRegistration()
    {
        _isCheckingRegistration = true;
        while (true)
        {
            var registered = TournamentAPI.IsPlayerRegistered();
            yield return registered;
            if (registered.Result) break;
            yield return _registrationCheckWait;
        }
        closeWebViewButton.IsInteractable = false;
        yield return Wait.Seconds(BoardDelay);
        AnalyticsManager.Instance.SendTournamentEvent(EventOutcome.Success);
        AnalyticsManager.Instance.SendAdjustEvents(JoinedEventNumber);
        var manager = TournamentManager.Instance;
        manager.leaderBoardPanel.Open();
        manager.SendPlayerDataEvent();
        AnalyticsManager.Instance.isJoinedToTournament = true;
        Close();
    }

    void Move(SceneObject goal, Action arrived)
    {
        Tweens.Kill(inputField);
        inputField.MoveTo(goal.Position, MoveSeconds).Ease(Ease.InOutQuad).OnComplete(() =>
        {
            _isInputMoving = false;
            arrived();
        });
    }
}
