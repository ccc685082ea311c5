/*
 * Buys extra workers and the speed boost, and checks their effect in the laundry, after a restart,
 * and where they must not be sold. Buy goes through the shop or the proposal window depending on
 * isInShop, so the first two tests cover both. Effects are read from the workers found in the
 * current scene, while the inventory and the two handlers are used directly to hire staff or to
 * set up a state without a purchase.
 */
using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>More workers, and quicker ones, from the store.</summary>
public sealed class HelpersForSaleTests : ProposalRun
{
    /// <summary>
    /// Searches the scene at each use, so the count is that of the moment and a list taken earlier
    /// does not grow.
    /// </summary>
    static List<AIWorkerBrain> Workers => Scenes.FindAll<AIWorkerBrain>();

    /// <summary>Beyond the limit, and seen by the camera.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Workers_from_the_store_are_there_at_once(bool isInShop)
    {
        StartWithStore();
        Buy("c_extra_worker", isInShop);
        Assert.True(GameManager.Instance.cameraHandler.IsShowing);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing && InputManager.Instance.IsPlayerFree, 8);
        // One purchase brings two workers, and nobody was hired before.
        Assert.Equal(2, Workers.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Workers_are_quicker_as_soon_as_that_is_bought(bool isInShop)
    {
        StartWithStore();
        // The boost needs somebody to work on, so one of each kind is hired, and the world takes a
        // step before their speeds are read.
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier }) IdleInventory.GetNewCharacter(kind);
        World.Step();
        // ConvertAll copies the numbers now. A lazy Select would read them after the boost and
        // compare the new speeds with themselves plus 2.
        var speeds = Workers.ConvertAll(worker => worker.Agent.Speed);
        Buy("nc_worker_speed", isInShop);
        Assert.False(IapController.Instance.IAPShop.panelFader.panel.Active); // there is something to see outside
        Assert.Equal(speeds.Select(speed => speed + 2), Workers.Select(worker => worker.Agent.Speed));
    }

    [Fact]
    public void Workers_from_the_store_and_their_speed_are_there_the_next_day()
    {
        StartWithStore();
        Buy("c_extra_worker", isInShop: false);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 8);
        Buy("nc_worker_speed", isInShop: false);
        RestartAndWalk();
        WaitForDoors();
        Assert.Equal((2, 1), (Workers.Count, AdditionalWorkerHandler.PurchaseCount));
        // Assert.All also passes on an empty list, so it leans on the count of 2 checked just
        // before.
        Assert.All(Workers, worker => Assert.True(worker.IsSpeedBoostApplied));
    }

    [Fact]
    public void Workers_whom_more_floor_makes_room_for_can_be_bought_in_town_before_the_laundry_is_seen_again()
    {
        StartWithStore();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        // Four of each kind makes eight on the enlarged floor. The laundry is then left, and the
        // restart happens in town, so the purchase is made before the laundry is entered again.
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier })
            while (IdleInventory.GetCharacterShopItem(kind)!.boughtCount < 4) IdleInventory.GetNewCharacter(kind);
        Visit(SceneType.SceneSelection);
        RestartAndWalk(GenerousStore);
        WaitForDoors();
        Buy("c_extra_worker", isInShop: true);
        Visit(SceneType.Laundry);
        // Four and four hired, and two from the single purchase.
        Assert.Equal(10, Workers.Count);
    }

    [Fact]
    public void Nobody_can_pay_for_workers_for_whom_there_is_no_room()
    {
        StartWithStore();
        AdditionalWorkerHandler.BuyAdditionalWorker();
        while (!IdleInventory.GetCharacterShopItem(Characters.CleanClothesCarrier)!.IsMax) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        AskFor("c_extra_worker");
        // AskFor forces the proposal, yet even so nothing may be shown when there is no room.
        Assert.Equal("", ShownOffer);
        OpenShop();
        Assert.False(IapController.Instance.IAPShop.Object.FindInChildren<ExtraWorkerOffer>()!.price.Button.Control.TryPress());
    }

    [Fact]
    public void Where_the_configuration_knows_no_such_helpers_none_are_sold()
    {
        StartWithStore();
        LaundryRemoteConfig.Current.extraWorkerConfigs.isActive = false;
        OpenShop();
        // The search includes inactive objects, since it would otherwise miss the very card that
        // is expected to be switched off.
        Assert.False(IapController.Instance.IAPShop.Object.FindInChildren<ExtraWorkerOffer>(includesInactive: true)!.IsActiveAndEnabled);
    }

    [Theory]
    [InlineData(SceneType.Laundry, true)]
    [InlineData(SceneType.SceneSelection, false)]
    public void Once_all_workers_are_quick_the_shop_has_more_of_them_only_where_they_are_of_use(SceneType business, bool isSold)
    {
        StartWithStore();
        // Gives the boost without the store, so no window or purchase stands between it and the
        // shop.
        WorkerBoostHandler.OnBoostBought();
        if (business != SceneType.Laundry) Visit(business);
        OpenShop();
        Assert.Equal(isSold, IapController.Instance.IAPShop.Object.FindInChildren<ExtraWorkerOffer>(includesInactive: true)!.IsActiveAndEnabled);
    }
}
