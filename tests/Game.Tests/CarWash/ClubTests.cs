namespace Quenvar.Tests;

/// <summary>The club of the car wash, from its first key on.</summary>
public sealed class ClubTests : GameRun
{
    static NitroClub Club => Scenes.FindFirst<NitroClub>()!;

    [Fact]
    public void The_first_key_starts_the_film_and_twenty_open_the_club_for_good()
    {
        Start();
        PlayUntil(new ClubBot(), () => Club && Club.paymentHolder.isUnlocked, 90);
        Assert.Equal(4, IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.NitroKey)); // those that the first purchase brought
        Restart();
        World.WaitUntil(() => Club, 20);
        Assert.True(Club.party.party.IsActiveInScene);
        Assert.False(Club.paymentZone.Object.IsActiveInScene);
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
