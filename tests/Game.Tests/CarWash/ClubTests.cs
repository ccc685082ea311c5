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
        Restart();
        World.WaitUntil(() => Club, 20);
        Assert.True(Club.party.party.IsActiveInScene);
        Assert.False(Club.paymentZone.Object.IsActiveInScene);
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
