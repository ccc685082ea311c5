/*
 * Checks when the popup that asks for a rating appears, when it can be closed and what ends the
 * asking. Play starts a run in which the question is due after PlaySeconds, and WaitForQuestion
 * and AssertIsNotAsked watch the popup from there. A new run is made by disposing the world and
 * calling Play again, which keeps what the player did before.
 */
using PlovikStudio.Utilities.AppRating;

namespace Quenvar.Tests;

/// <summary>The question for a rating, in the whole game.</summary>
public sealed class RatingQuestionTests : GameRun
{
    const string StorePage = "https://example.org/game";

    /// <summary>
    /// The waits are built on this: the question must come within 20 + 2 seconds, and its absence
    /// is watched for 20 + 5.
    /// </summary>
    const float PlaySeconds = 20;

    readonly RecordingHost _host = new();

    /// <summary>
    /// Inactive objects are included because the popup must be found while it is still hidden.
    /// </summary>
    static Popup Question => Scenes.FindFirst<AppRater>(includesInactive: true)!.FindInChildren<Popup>(includesInactive: true)!;

    [Fact]
    public void Nobody_is_asked_for_a_rating_where_there_is_no_page_for_it()
    {
        Play(PlainSettings);
        AssertIsNotAsked();
    }

    [Fact]
    public void The_question_for_a_rating_can_be_closed_once_there_was_time_to_read_it()
    {
        Play();
        WaitForQuestion();
        World.RunUntilWindowsRest();
        Assert.False(Question.closeButton!.IsUsable);
        World.WaitUntil(() => Question.closeButton.IsUsable, 5);
    }

    [Fact]
    public void Whoever_closes_the_question_for_a_rating_is_asked_again_in_the_next_run()
    {
        Play();
        WaitForQuestion();
        // TryPress serves as the condition itself: it is tried until the button accepts the press,
        // which it does not do at first.
        World.WaitUntil(Question.closeButton!.TryPress, 6);
        AssertIsNotAsked();
        World.Dispose();
        Play();
        WaitForQuestion();
    }

    [Fact]
    public void Whoever_has_been_to_the_page_for_ratings_is_not_asked_again()
    {
        Play();
        WaitForQuestion();
        // The popup's other button is the one that leads to the page.
        Press(Question.Object.FindAllInChildren<UiButton>().Find(button => button != Question.closeButton)!);
        Assert.Equal((StorePage, Popup.State.Hidden), (_host.OpenedAddresses.Single().AbsoluteUri, Question.state));
        World.RunUntilWindowsRest();
        World.Dispose();
        Play();
        AssertIsNotAsked();
    }

    void Play(string settings = $$"""{ "storePage": "{{StorePage}}" }""")
    {
        Start(settings);
        // The values below are set once the configuration has been fetched, so that the fetch
        // cannot replace them.
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        (LaundryRemoteConfig.Current.isAppRatingActive, LaundryRemoteConfig.Current.appRatingDuration) = (true, (int)PlaySeconds);
        WalkTheFirstStep();
        App.Host = _host;
    }

    void WaitForQuestion() => World.WaitUntil(() => Question.state == Popup.State.Showing, PlaySeconds + 2);

    void AssertIsNotAsked() => World.AssertStays(() => Question.state == Popup.State.Hidden, PlaySeconds + 5);
}
