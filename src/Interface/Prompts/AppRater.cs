namespace PlovikStudio.Utilities.AppRating;

public enum ShowType
{
    /// <summary>The question for a rating comes after a stretch of play.</summary>
    Time,

    /// <summary>The question for a rating never comes by itself.</summary>
    LevelBased,
}

/// <summary>What is remembered of the question for a rating.</summary>
public sealed class AppRaterPersistData
{
    public bool didShown;
    public bool didOpenStorePage;
}

/// <summary>
/// Asks the player for a rating after a stretch of play: through the system's own dialog, or with a popup if that can't be had.
/// Counts every frame, in game time, and once a run.
/// </summary>
public sealed class AppRater : Component
{
    const string DataKey = "AppRater";

    public ShowType showType;

    /// <summary>Seconds of play before the question for a rating; from the configuration.</summary>
    public float showAfterTime;

    /// <summary>Seconds that the popup's way out stays hidden.</summary>
    public float closeButtonDelay = 4;

    AppRaterPersistData _persistData = new();
    Popup _popup = null!;
    string _url = "";
    float _playedSeconds;
    bool _isCountingPlay, _hasAsked;

    /// <summary>Leads to the page where one can rate the game. Bound to the popup's button.</summary>
    public void OpenStoragePage()
    {
        _persistData.didOpenStorePage = true;
        _popup.Hide();
        App.OpenAddress(_url);
    }

    public void SaveData()
    {
        try
        {
            SaveStore.Save(DataKey, DataKey, _persistData);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Saving the question for a rating");
        }
    }

    protected override void OnCreate() => _popup = FindInChildren<Popup>(includesInactive: true)!;

    protected override void OnEnable()
    {
        _popup.onWillShow += DelayCloseButton;
        _popup.onDidShow += RecordShown;
        _popup.onDidHide += StopAsking;
    }

    protected override void OnDisable()
    {
        _popup.onWillShow -= DelayCloseButton;
        _popup.onDidShow -= RecordShown;
        _popup.onDidHide -= StopAsking;
    }

    protected override void OnStart()
    {
        showAfterTime = LaundryRemoteConfig.Current.appRatingDuration;
        if (!LaundryRemoteConfig.Current.isAppRatingActive)
        {
            Object.Active = false;
            return;
        }
        _persistData = SaveStore.LoadSafely(DataKey, DataKey, new AppRaterPersistData());
        _isCountingPlay = showType == ShowType.Time && !_persistData.didOpenStorePage;
        _url = Quenvar.Common.Settings.Current.StorePage;
        if (!_isCountingPlay && _persistData.didShown) Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (!_isCountingPlay) return;
        _playedSeconds += Clock.Delta;
        if (_hasAsked || _playedSeconds < showAfterTime || !QuietMoment.IsNowForNewcomers) return;
        _playedSeconds = 0;
        _hasAsked = true;
        RequestReview();
    }

    void RequestReview()
    {
        if (OutsideServices.Current.Review is not { } review) ShowPopup();
        else review.Request(answer =>
        {
            if (!answer.IsSuccess) ShowPopup();
            else review.Launch();
        });
    }

    /// <summary>Asks with the popup, unless there is no page to which it could lead.</summary>
    void ShowPopup()
    {
        if (_url.Length > 0) _popup.Show();
    }

    void DelayCloseButton() => this.ShowAfter(_popup.closeButton!.Object, closeButtonDelay);

    void RecordShown()
    {
        _persistData.didShown = true;
        SaveData();
    }

    void StopAsking()
    {
        _isCountingPlay = false;
        _hasAsked = false;
        _playedSeconds = 0;
        SaveData();
    }
}
