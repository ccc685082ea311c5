namespace ZandrelSDK;

/// <summary>What is remembered of the question for a rating.</summary>
public sealed class AppRatingSaveData
{
    public bool didShown;
    public string lastShownDate = "";
}

/// <summary>Asks for a rating once in the life of an installation, after some time of play. Owned by <see cref="AppRating"/>.</summary>
public sealed class TimeBasedAppRating(AppRating appRating, AppRatingConfig config)
{
    const string DataKey = "app_rating";

    public AppRatingSaveData PersistData { get; private set; } = new();

    public void Start()
    {
        if (!config.IsEnabled) return;
        PersistData = PlayerPrefUtils.LoadData<AppRatingSaveData>(DataKey) ?? new();
        if (!PersistData.didShown) appRating.StartRoutine(AskInTime());
    }

    public void SaveData()
    {
        PersistData.lastShownDate = Utils.NowToBinaryString();
        PlayerPrefUtils.SaveData(DataKey, PersistData);
    }

    IEnumerator AskInTime()
    {
        yield return Wait.Seconds(config.ShowDelayTime);
        ShowRatingPopup();
    }

    void ShowRatingPopup() => appRating.ShowRatingPopup(shown =>
    {
        // Somebody who never saw the question is asked another time.
        if (!shown) return;
        PersistData.didShown = true;
        SaveData();
    });
}
