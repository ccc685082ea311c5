/*
 * Plays the car wash up to its club and checks the film, the progress bar, the payment and what
 * outlasts a visit. Many tests enter through EnterWithClubFor, which sets the price before the
 * player arrives, then unlock a building and let CollectKeys walk over what it brings. The
 * automatic washing section brings 4 keys and the toilet section 5, and the expected numbers rest
 * on these. Keys count towards the price whether they are in the wallet or already paid.
 */
namespace Quenvar.Tests;

/// <summary>The club of the car wash, from its first key on.</summary>
public sealed class ClubTests : CarWashRun
{
    /// <summary>
    /// Looked up at each use, so it stays right after a change of scene. Conditions that may run
    /// before the club exists have to ask for it first, as in "Club &amp;&amp; ...".
    /// </summary>
    static NitroClub Club => Scenes.FindFirst<NitroClub>()!;

    /// <summary>
    /// Only the wallet: keys that were paid to the club are no longer in it.
    /// </summary>
    static int KeyCount => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.NitroKey);

    [Fact]
    public void The_first_key_starts_the_film_and_twenty_open_the_club_for_good()
    {
        Start();
        PlayUntil(new ClubBot(), () => Club && Club.paymentHolder.isUnlocked, 90);
        Assert.Equal(4, KeyCount); // those that the first purchase brought
        var film = Club.introductionEffect;
        Assert.Equal((true, false, 0), (film.canvasFader.isOpened, film.cinematicEffect.canvasGroup.Object.Active, Audio.Mixer.Get("AmbientFx")));
        Assert.Equal((true, 2000), (Club.party.prize.Object.IsActiveInScene, Club.party.prize.moneyAmount));
        // The music is read one step later than the prize, as its volumes need a step to follow
        // the player's position.
        World.Step();
        Assert.Equal((true, 1, 0), (Club.party.music.IsPlaying, Club.party.music.Volume, Club.party.yardMusic.Volume)); // he stands at its door
        // From here on the club can only come from the saved game: the party goes on and the zone
        // for paying is gone.
        Restart();
        World.WaitUntil(() => Club, 20);
        Assert.Equal((true, true), (Club.party.party.IsActiveInScene, Club.party.music.IsPlaying));
        Assert.False(Club.paymentZone.Object.IsActiveInScene);
    }

    [Fact]
    public void Whoever_walks_over_keys_sees_how_many_of_the_price_he_has()
    {
        EnterWithClubFor(18);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        CollectKeys();
        Assert.Equal("4/18", Club.progressBar.fillText.Text);
        World.WaitUntil(() => !Club.progressBar.canvasGroup.Object.Active, 20);
        // Read once the bar has hidden itself, so that it is the share for 4 keys. The text jumps
        // to the new count while the fill follows, hence the wait at the end.
        float fill = Club.progressBar.progressBar.FillShare;
        CurrentScene.Unlock(Buildings.ToiletSection);
        CollectKeys();
        Assert.Equal("9/18", Club.progressBar.fillText.Text);
        World.WaitUntil(() => Club.progressBar.progressBar.FillShare > fill, 5);
    }

    [Fact]
    public void Keys_that_were_paid_already_count_as_the_players()
    {
        EnterWithClubFor(18);
        // Opens the zone for paying without any film, so the 7 keys go straight to the club. With
        // the 4 that are collected later this makes 11 of 18.
        Club.paymentHolder.SetAvailable();
        IdleInventory.EarnMoney(7, Currencies.NitroKey);
        StepOnto(Club.paymentZone);
        World.WaitUntil(() => KeyCount == 0, 10);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        CollectKeys();
        Assert.Equal("11/18", Club.progressBar.fillText.Text);
    }

    [Fact]
    public void No_car_drives_through_the_film()
    {
        EnterWithClubFor(18);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        // A car has to be on its way out before the keys are taken, or the film might start with
        // an empty road.
        World.WaitUntil(() => cars.Exists(car => car.IsLeaving), 60);
        CollectKeys();
        // Without this wait the last assertion would also hold if no car had ever been hidden.
        World.WaitUntil(() => cars.Exists(car => !car.IsShown), 20);
        World.WaitUntil(() => Club.paymentHolder.IsAvailable && !GameManager.Instance.cameraHandler.IsShowing, 20);
        Assert.All(cars, car => Assert.True(car.IsShown));
    }

    [Fact]
    public void The_owner_learns_of_the_first_key_and_of_the_fifth_though_the_player_leaves_in_between()
    {
        EnterWithClubFor(18);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        CollectKeys();
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        CurrentScene.Unlock(Buildings.ToiletSection);
        CollectKeys();
        // The place in the list is the number of the key. The first round ends at 4 and reports
        // key1, the second goes from 4 to 9 and reports key5 on its way.
        Assert.Equal([1, 0, 0, 0, 1, 0, 0, 0, 0], Enumerable.Range(1, 9).Select(count => FindReports($"key{count}").Length));
    }

    [Fact]
    public void All_buildings_together_bring_enough_keys_for_the_club()
    {
        Enter(frameSeconds: LongFrameSeconds);
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.UnlockAll();
        World.Run(20); // one part after the other opens
        Visit(SceneType.SceneSelection, SceneType.Carwash); // who leaves gets what lies about
        Assert.InRange(KeyCount, Club.progressBar.targetCount, 30);
    }

    [Fact]
    public void Keys_that_were_left_lying_are_in_the_wallet_and_start_the_film_on_the_next_visit()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        World.WaitUntil(() => Scenes.FindAll<NitroClubKey>().Count == 4, 10);
        Visit(SceneType.SceneSelection);
        Assert.Equal(4, KeyCount);
        Visit(SceneType.Carwash);
        World.WaitUntil(() => Club.introductionEffect.IsShown, 20);
        CurrentScene.Unlock(Buildings.ToiletSection);
        // The toilet section must already count as bought, for its 5 keys are expected on top of
        // the 4 although none of them was walked over.
        World.Run(0.1f); // it is still opening
        Restart();
        Arrive();
        Assert.Equal(9, KeyCount);
    }

    [Fact]
    public void Whoever_leaves_during_the_film_can_pay_afterwards()
    {
        Start();
        PlayUntil(new ClubBot(), () => Club && Club.introductionEffect.IsShown, 90);
        World.Run(3); // into the middle of it
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.WaitUntil(() => Club.paymentZone.Object.IsActiveInScene, 5);
        Assert.True(GameManager.Instance.canvasFader.isOpened);
    }

    /// <summary>Comes to a yard where the club costs some keys.</summary>
    void EnterWithClubFor(int price)
    {
        Start();
        WaitForConfiguration();
        // Must come after the configuration has loaded, since it changes that very object, and
        // before Arrive, so that the yard is set up with this price.
        LaundryRemoteConfig.Current.nitroOpeningCost[Currencies.NitroKey.id] = price;
        Arrive();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
    }

    /// <summary>Walks over all keys as soon as they lie.</summary>
    void CollectKeys()
    {
        // The count is asked as well because TrueForAll is true for an empty list, which would end
        // the wait before any key lies there.
        World.WaitUntil(() => Scenes.FindAll<NitroClubKey>() is { Count: > 0 } keys && keys.TrueForAll(key => !key.IsCollected), 10);
        foreach (var key in Scenes.FindAll<NitroClubKey>())
        {
            StandOn(key);
            World.WaitUntil(() => key.IsCollected, 0.5f);
        }
        // Callers read the text of the bar right after this, so it has to be fully visible by
        // then.
        World.WaitUntil(() => Club.progressBar.canvasGroup.Alpha == 1, 1);
    }
}
