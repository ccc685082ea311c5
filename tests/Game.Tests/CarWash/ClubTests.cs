namespace Quenvar.Tests;

/// <summary>The club of the car wash, from its first key on.</summary>
public sealed class ClubTests : CarWashRun
{
    static NitroClub Club => Scenes.FindFirst<NitroClub>()!;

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
        World.Step();
        Assert.Equal((true, 1, 0), (Club.party.music.IsPlaying, Club.party.music.Volume, Club.party.yardMusic.Volume)); // he stands at its door
        Restart();
        World.WaitUntil(() => Club, 20);
        Assert.Equal((true, true), (Club.party.party.IsActiveInScene, Club.party.music.IsPlaying));
        Assert.False(Club.paymentZone.Object.IsActiveInScene);
    }

    [Fact]
    public void Whoever_walks_over_keys_sees_how_many_of_the_price_he_has_and_a_film_without_traffic()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.nitroOpeningCost[Currencies.NitroKey.id] = 18;
        Arrive();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name => { if (name.Contains(":key")) reports.Add(name.Split(':')[1]); };
        var bar = Club.progressBar;
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        bool areCarsHidden = false;
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        World.WaitUntil(() => cars.Exists(car => car.IsLeaving), 60); // it would drive through the film
        float fill = Harvest("4/18");
        Assert.True(areCarsHidden);
        World.WaitUntil(() => Club.paymentHolder.IsAvailable && !CameraHandler.Current.IsShowing, 20);
        Assert.All(cars, car => Assert.True(car.IsShown));
        CurrentScene.Unlock(Buildings.ToiletSection);
        Assert.True(Harvest("9/18") > fill);
        Assert.Equal(["key1", "key5"], reports);

        float Harvest(string count)
        {
            World.WaitUntil(() => Scenes.FindAll<NitroClubKey>() is { Count: > 0 } keys && keys.TrueForAll(key => !key.IsCollected), 10);
            foreach (var key in Scenes.FindAll<NitroClubKey>())
            {
                PlayerMovement.Current.agent.PlaceAt(key.Position);
                World.WaitUntil(() => key.IsCollected, 0.5f);
            }
            World.WaitUntil(() => bar.canvasGroup.Alpha == 1, 1);
            Assert.Equal((count, count), ($"{KeyCount}/{bar.targetCount}", bar.fillText.Text));
            World.WaitUntil(() =>
            {
                areCarsHidden |= cars.Exists(car => !car.IsShown);
                return !bar.canvasGroup.Object.Active;
            }, 20);
            return bar.progressBar.FillShare;
        }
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
        World.WaitUntil(() => Scenes.FindAll<NitroClubKey>().Count == 5, 10);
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
}
