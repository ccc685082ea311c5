/*
 * Checks the simulated ads, store, remote configuration and install id by what their callers get
 * to hear. A test scripts the outcome, makes the call, and mostly asserts that nothing was heard
 * yet before it lets time run with WaitForAnswers and compares the answers. Ad and configuration
 * tests collect them in _heard, which starts empty because xUnit makes a new instance of the class
 * for each test. StartAds brings an ad to the point where it can be shown. With a Presenter the
 * test decides when the ad closes, and without one the script does.
 */
namespace Quenvar.Tests;

public sealed class SimulatedServicesTests : WorldWithSaves
{
    readonly List<string> _heard = [];

    /// <summary>
    /// An ad closed early still reports revenue and lacks only the reward, while one that could not
    /// be displayed reports its failure and nothing else, not even "hidden".
    /// </summary>
    [Theory]
    [InlineData("watched", "displayed revenue reward hidden")]
    [InlineData("closed", "displayed revenue hidden")]
    [InlineData("display_failed", "failed")]
    public void An_ad_reports_its_steps_once_and_in_order(string script, string expected)
    {
        var ad = StartAds(new() { Answers = [script] });
        ad.Show();
        // No step may be reported from within Show, so the caller can finish its own work before
        // any handler runs.
        Assert.Empty(_heard);
        WaitForAnswers();
        Assert.Equal(expected, string.Join(' ', _heard));
    }

    [Fact]
    public void An_ad_ends_once_though_its_presenter_says_so_twice()
    {
        var presenter = new Presenter();
        StartAds(new(), presenter).Show();
        // The two calls contradict each other and the first one counts: "reward" is expected
        // because of its true, and a single "hidden" shows that the second was dropped.
        presenter.Closed!(true);
        presenter.Closed(false);
        Assert.Empty(_heard);
        WaitForAnswers();
        Assert.Equal("displayed revenue reward hidden", string.Join(' ', _heard));
    }

    [Fact]
    public void Whoever_asks_for_an_ad_while_one_is_shown_gets_none()
    {
        // This presenter keeps the closing callback and nobody calls it, so the first ad stays
        // open to the end of the test. That is why not even "displayed" is heard, and the one
        // "failed" belongs to the second Show.
        var ad = StartAds(new(), new Presenter());
        ad.Show();
        ad.Load(); // as early as all others
        WaitForAnswers();
        Assert.Empty(_heard);
        ad.Show();
        WaitForAnswers();
        Assert.Equal(["failed"], _heard);
    }

    [Fact]
    public void An_ad_that_cannot_be_presented_has_failed()
    {
        World.ExpectError("Showing an overlay");
        // The exception thrown by the presenter must not escape from Show. It turns into the
        // expected error and a "failed" step, so the caller still gets an end to wait for.
        StartAds(new(), new Presenter { IsBroken = true }).Show();
        WaitForAnswers();
        Assert.Equal(["failed"], _heard);
    }

    [Theory]
    [InlineData("done", PurchaseOutcome.Done)]
    [InlineData("deferred", PurchaseOutcome.Deferred)]
    [InlineData("failed", PurchaseOutcome.Failed)]
    public void A_purchase_is_answered_after_the_call_and_a_lasting_product_stays_owned(string script, PurchaseOutcome expected)
    {
        var answers = new List<PurchaseOutcome>();
        var store = new SimulatedStore(new() { Answers = [script] }) { Products = [new("no_ads", ProductKind.Lasting, 4.99m, "No ads")] };
        store.Start(_ => { });
        World.Step();
        store.Purchase("no_ads", answer => answers.Add(answer.Outcome));
        Assert.Empty(answers);
        WaitForAnswers();
        Assert.Equal([expected], answers);
        Restart();
        // The new store shares no object with the first and has no products, so ownership has to
        // come from what was saved. A deferred purchase counts as not owned, just like a failed
        // one.
        Assert.Equal(expected == PurchaseOutcome.Done, new SimulatedStore(new()).Owns("no_ads"));
    }

    [Fact]
    public void Nobody_pays_twice_for_what_lasts_or_at_all_for_what_is_not_on_sale()
    {
        var answers = new List<PurchaseAnswer>();
        // All three answers are "done", so the two refusals below must come from the store's own
        // rules and not from the script.
        var store = new SimulatedStore(new() { Answers = ["done", "done", "done"] })
        {
            Products = [new("no_ads", ProductKind.Lasting, 4.99m, "No ads")],
        };
        store.Start(_ => { });
        World.Step();
        foreach (string product in new[] { "no_ads", "no_ads", "moon" })
        {
            store.Purchase(product, answers.Add);
            WaitForAnswers();
        }
        Assert.Equal([PurchaseOutcome.Done, PurchaseOutcome.Failed, PurchaseOutcome.Failed], answers.Select(answer => answer.Outcome));
        Assert.Equal(["", "DuplicateTransaction", "ProductUnavailable"], answers.Select(answer => answer.Reason));
    }

    [Fact]
    public void Of_all_that_is_used_up_the_store_gives_one_thing_a_day()
    {
        var store = new SimulatedStore(new() { Answers = ["done", "done"] })
        {
            Products =
            [
                new("hat", ProductKind.Lasting, 3.99m, ""), new("gems", ProductKind.Consumable, 0.99m, ""),
                new("tickets", ProductKind.Consumable, 1.99m, ""),
            ],
        };
        store.Start(_ => { });
        World.Step();
        store.Purchase("hat", _ => { });
        // The hat does not use up the day's choice, because it is lasting. Only after the gems are
        // bought do the tickets count as sold out too, though nobody bought them.
        Assert.False(store.IsSoldOut("gems"));
        store.Purchase("gems", _ => { });
        WaitForAnswers();
        Assert.Equal([false, true, true], store.Products.Select(product => store.IsSoldOut(product.Id)));
        // Moving the clock to the next day is enough to free the choice; the same store object
        // goes on, without a restart.
        World.Now = World.Now.AddDays(1);
        Assert.DoesNotContain(store.Products, product => store.IsSoldOut(product.Id));
    }

    [Fact]
    public void A_flight_to_the_west_brings_no_second_choice_on_arrival()
    {
        using var journey = new Journey();
        var moment = new DateTime(2026, 6, 10, 5, 0, 0, DateTimeKind.Utc); // the afternoon of the tenth in Tokyo, its first hour in New York
        World.Now = journey.GoTo("Asia/Tokyo", moment);
        var store = new SimulatedStore(new() { Answers = ["done"] }) { Products = [new("gems", ProductKind.Consumable, 0.99m, "")] };
        store.Start(_ => { });
        World.Step();
        store.Purchase("gems", _ => { });
        WaitForAnswers();
        // Bought at two in the afternoon in Tokyo, looked at an hour later at two in the morning
        // in New York: the local clock has gone back twelve hours but the date is still the tenth,
        // so the gems stay sold out.
        World.Now = journey.GoTo("America/New_York", moment.AddHours(1));
        Assert.True(store.IsSoldOut("gems"));
    }

    /// <summary>
    /// In the first row the JSON true arrives as "True" and the nested object as its raw text. The
    /// last row stays empty because its delay of two seconds outlasts the one second that
    /// WaitForAnswers runs.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0f, "1 True {\"a\":2}")]
    [InlineData(true, false, 0f, "failed")]
    [InlineData(false, true, 0f, "")]
    [InlineData(false, false, 2f, "")]
    public void Remote_configuration_serves_fails_or_hangs(bool isFailing, bool isHanging, float delay, string expected)
    {
        var service = new SimulatedRemoteConfiguration(new() { Failing = isFailing, Hanging = isHanging, DelaySeconds = delay },
            """{ "one": "1", "switch": true, "nested": {"a":2} }""");
        service.FetchAndActivate(fetched => _heard.Add(fetched.Answer.IsSuccess ? string.Join(' ', fetched.Values.Values) : "failed"));
        Assert.Empty(_heard);
        WaitForAnswers();
        Assert.Equal(expected, string.Join(' ', _heard));
    }

    [Fact]
    public void The_install_id_outlives_erased_saves()
    {
        string id = InstallId.Value;
        // The id is read before the erasure and again after a restart, so it must not depend on
        // anything that erasing the saves removes.
        SaveStore.EraseEverything();
        Restart();
        Assert.Equal(id, InstallId.Value);
    }

    /// <summary>They come at once; by then so would a second one, which nobody wants.</summary>
    void WaitForAnswers() => World.Run(1);

    /// <summary>
    /// Handlers are attached before Load, so no step can be missed. The ad becomes ready only with
    /// the next step of the world, never within Load, and is returned ready to be shown.
    /// </summary>
    IAdUnit StartAds(ServiceScript script, IAdPresenter? presenter = null)
    {
        var ads = new SimulatedAds(script) { Presenter = presenter };
        ads.Start(_ => { });
        var ad = ads.Rewarded;
        ad.Displayed += () => _heard.Add("displayed");
        ad.RevenuePaid += _ => _heard.Add("revenue");
        ad.RewardReceived += () => _heard.Add("reward");
        ad.Hidden += () => _heard.Add("hidden");
        ad.DisplayFailed += _ => _heard.Add("failed");
        ad.Load();
        Assert.False(ad.IsReady);
        World.Step();
        Assert.True(ad.IsReady);
        return ad;
    }

    /// <summary>
    /// Hands the closing of an ad to the test: Show only stores the callback, whose argument tells
    /// whether the reward was earned. Closed is null until Show has succeeded, and stays so when
    /// IsBroken is set, since the throw comes first.
    /// </summary>
    sealed class Presenter : IAdPresenter
    {
        public Action<bool>? Closed;
        public bool IsBroken;

        public void Show(float seconds, bool hasReward, Action clicked, Action<bool> closed)
        {
            if (IsBroken) throw new InvalidOperationException("No canvas.");
            Closed = closed;
        }

        public void SetBanner(bool isShown, Action clicked) { }

        public void SetRectangle(bool isShown, Action clicked) { }
    }
}
