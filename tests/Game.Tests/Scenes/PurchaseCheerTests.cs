namespace Quenvar.Tests;

public sealed class PurchaseCheerTests : GameRun
{
    /// <summary>It waits for open windows, and one that never closes would spoil it for a whole business.</summary>
    [Theory]
    [InlineData(SceneType.Laundry)]
    [InlineData(SceneType.Carpet)]
    [InlineData(SceneType.Carwash)]
    public void Purchases_throw_confetti_in_every_business(SceneType business)
    {
        Start();
        WaitAndVisit(business);
        WaitForDoors();
        BusinessPurchases.Announce(700);
        World.WaitUntil(() => Scenes.FindByName("Purchase cheer")!.FindAllInChildren<ParticleEmitter>().Any(burst => burst.IsPlaying), 2);
    }

    [Fact]
    public void A_purchase_is_heard()
    {
        StartInLaundry();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        Assert.True(Audio.IsPlaying(nameof(SoundType.ZoneUnlock)));
    }
}
