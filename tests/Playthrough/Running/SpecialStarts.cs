namespace Quenvar.Playthrough;

/// <summary>The game as it starts with other settings than its own.</summary>
static class SpecialStarts
{
    public static void StartWithCup() => StartWith("""{"services":{"tournament":{"present":true}}}""");

    public static void StartOnTablet() => StartWith("""{"screenInches":10}""");

    /// <summary>There is none at that address.</summary>
    public static void StartWithServer() => StartWith("""{"zandrel":{"address":"http://localhost:9"}}""");

    public static void StartSkippingAds()
    {
        GameProgram.Start();
        AdsManager.isSkippingRewardedAd = true;
    }

    public static void StartWithUnreadableSaves()
    {
        // The screen names their file.
        GameProgram.Prepare();
        Scenes.LoadInstead("locked", UnreadableSaveScene.Build);
    }

    static void StartWith(string settings)
    {
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), settings);
        GameProgram.Start();
    }
}
