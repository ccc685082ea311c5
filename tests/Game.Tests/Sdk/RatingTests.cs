/*
 * Checks when a player is asked for a rating, using a fake review service that counts requests and
 * launches. StartRating puts the fake among the outside services and gives AppRating its delay, so
 * it has to follow each start or Restart. The counters belong to the test object and outlive a
 * Restart, which lets a test tell a second question from the first.
 */
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The question for a rating, which the configuration may have asked after some time of play.</summary>
public sealed class RatingTests : WorldWithSaves
{
    readonly DialogForRatings _dialog = new();

    [Fact]
    public void A_player_is_asked_for_a_rating_after_a_while_and_then_never_again()
    {
        StartRating();
        // With a delay of 60 seconds nothing may happen for 59, and the dialog must then show
        // within 2 more.
        World.AssertStays(() => _dialog.AskedCount == 0, 59);
        World.WaitUntil(() => _dialog.ShownCount == 1, 2);
        Restart();
        StartRating();
        // 70 seconds is longer than the delay, so a second question would raise the count to 2.
        World.AssertStays(() => _dialog.AskedCount == 1, 70);
    }

    [Fact]
    public void A_player_who_could_not_be_asked_is_asked_the_next_time()
    {
        _dialog.IsAway = true;
        StartRating();
        World.WaitUntil(() => _dialog.AskedCount == 1, 61);
        Assert.Equal(0, _dialog.ShownCount);
        _dialog.IsAway = false;
        Restart();
        StartRating();
        World.WaitUntil(() => _dialog.ShownCount == 1, 61);
    }

    [Fact]
    public void Nobody_is_asked_for_a_rating_where_the_configuration_forbids_it()
    {
        StartRating(isEnabled: false);
        // Starts as null because Assert.False also fails on null, which proves that the callback
        // was called.
        bool? isShown = null;
        AppRating.Instance.ShowRatingPopup(shown => isShown = shown);
        World.AssertStays(() => _dialog.AskedCount == 0, 70);
        Assert.False(isShown);
    }

    [Theory]
    [InlineData("https://example.com/store", "https://example.com/store?id=our%20game")]
    [InlineData("https://example.com/store?game=7", "https://example.com/store?game=7")]
    public void Where_there_is_no_dialog_for_ratings_the_games_page_opens_in_its_place_once(string page, string opened)
    {
        _dialog.IsAway = true;
        var host = new RecordingHost();
        for (int start = 0; start < 2; start++)
        {
            App.Host = host;
            Settings.Current.StorePage = page;
            _ = AppRating.Instance;
            // StartRating comes after this wait, so that its settings are not replaced by those of
            // the configuration.
            World.WaitUntil(() => ZandrelCore.Instance.HasStarted, 15); // which starts it as the configuration says
            StartRating(storeId: "our game");
            World.Run(61); // a rating is asked for after a minute
            // The host is shared by both passes, so a page opened again at the second start would
            // be a second entry here.
            Assert.Equal([opened], host.OpenedAddresses.Select(address => address.AbsoluteUri));
            Restart();
        }
    }

    void StartRating(bool isEnabled = true, string storeId = "")
    {
        OutsideServices.Current = new() { Review = _dialog };
        AppRating.Instance.StartWith(new(isEnabled, IsTimeBased: true, ShowDelayTime: 60, StoreId: storeId));
    }

    sealed class DialogForRatings : IReview
    {
        public bool IsAway;

        public int AskedCount { get; private set; }

        public int ShownCount { get; private set; }

        public void Request(Action<ServiceAnswer> answered)
        {
            AskedCount++;
            answered(new(!IsAway));
        }

        public void Launch() => ShownCount++;
    }
}
