/*
 * Checks which popup a player sees when newer versions are announced, where its button leads, and
 * how he is thanked after updating. StartAfter does the common work: it starts the game, waits for
 * the AppVersionChecker, hands it the announced versions and lets the world run until it has
 * looked. Tests that need several starts dispose the world in between, and what the player was
 * told carries over to the next start. Opened pages are recorded by a RecordingHost instead of
 * reaching a browser.
 */
using PlovikStudio.Utilities.AppVersionChecker;

namespace Quenvar.Tests;

/// <summary>Players of an old version hear of the new one, in the whole game.</summary>
public sealed class NewVersionTests : GameRun
{
    const string StorePage = "https://example.org/game";

    static readonly OrderedDictionary<string, AppVersionGroup> Bigger = new()
    {
        ["99.0.0"] = new() { updateType = UpdateType.Soft, title = "<b>BIGGER</b>" },
    };

    readonly RecordingHost _host = new();

    /// <summary>
    /// Null when no popup is showing, which the tests use as the sign of silence.
    /// </summary>
    static Popup? OpenPopup => Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing);

    /// <summary>
    /// In the first row neither version is news, so nothing is told. In the second 9.0.0 is, and
    /// its soft popup can be closed; in the third the higher 9.1.0 wins over 9.0.0, and being hard
    /// it has no close button. Hidden versions stay silent however high they are.
    /// </summary>
    public static TheoryData<string, UpdateType, string, UpdateType, string, bool> Versions => new()
    {
        { "2.18.0", UpdateType.Soft, "2.17.6", UpdateType.Hard, "", false },
        { "9.0.0", UpdateType.Soft, "1.0.0", UpdateType.Hard, "first", true },
        { "9.0.0", UpdateType.Soft, "9.1.0", UpdateType.Hard, "second", false },
        { "9.0.0", UpdateType.Hidden, "1.0.0", UpdateType.Hidden, "", false },
    };

    [Theory]
    [MemberData(nameof(Versions))]
    public void Old_versions_are_told_about_new_ones(
        string first, UpdateType firstType, string second, UpdateType secondType, string told, bool canClose)
    {
        StartAfter(new()
        {
            [first] = new() { updateType = firstType, message = "first" }, [second] = new() { updateType = secondType, message = "second" },
        });
        var shown = Scenes.FindAll<DefaultPopup>().Where(popup => popup.state == Popup.State.Showing).ToList();
        // Comparing the whole list also proves that no second popup is showing.
        Assert.Equal(told == "" ? [] : [told], shown.Select(popup => popup.description.Text));
        Assert.Equal(canClose, shown.Exists(popup => popup.closeButton));
    }

    [Fact]
    public void The_news_of_a_new_version_leads_to_where_it_can_be_had()
    {
        StartAfter(Bigger);
        var news = (DefaultPopup)OpenPopup!;
        // The tags of "<b>BIGGER</b>" must not reach the text.
        Assert.Equal("BIGGER", news.title.Text);
        Press(news.Object.FindAllInChildren<UiButton>().Find(button => button != news.closeButton)!);
        Assert.Equal([StorePage], _host.OpenedAddresses.Select(page => page.AbsoluteUri));
    }

    [Fact]
    public void Whoever_was_told_of_a_new_version_is_thanked_once_when_he_has_it()
    {
        // The second round shows that the thanks is due again after another announcement, and was
        // not used up for good by the first.
        for (int update = 0; update < 2; update++)
        {
            StartAfter(Bigger);
            World.Dispose();
            foreach (bool isThanked in new[] { true, false })
            {
                StartAfter([]);
                // The cast turns a missing popup into false, so the first start without news must
                // show one and the second none.
                Assert.Equal(isThanked, (bool)OpenPopup);
                World.Dispose();
            }
        }
    }

    [Theory, InlineData(UpdateType.Soft), InlineData(UpdateType.Hard)]
    public void Nobody_is_told_of_a_version_that_is_nowhere_to_be_had(UpdateType type)
    {
        StartAfter(new() { ["99.0.0"] = new() { updateType = type } }, storePage: "");
        Assert.Null(OpenPopup);
    }

    /// <summary>Starts the game at a time at which these versions are out, until it has looked for them.</summary>
    void StartAfter(OrderedDictionary<string, AppVersionGroup> versions, string storePage = StorePage)
    {
        Start($$"""{ "storePage": "{{storePage}}" }""");
        App.Host = _host;
        World.WaitUntil(() => Scenes.FindFirst<AppVersionChecker>(), 10);
        // The versions must be in place after the checker exists but before it looks; the 3
        // seconds that follow cover its look.
        LaundryRemoteConfig.Current.appVersions = versions;
        World.Run(3);
    }
}
