using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Playthrough;

namespace Quenvar.Tests;

/// <summary>The laundry as it ships, played in the whole game.</summary>
public sealed class LaundryTests : GameRun
{
    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.LockerRoom, Buildings.WashingMachine1, Buildings.Band];

    [Fact]
    public void Ten_minutes_with_workers_lose_no_garment()
    {
        const int framesPerSecond = 30; // keeps the test short
        Start(frame: 1f / framesPerSecond);
        Enter();
        var count = new LaundryCount();
        BuyAndHire();
        for (int frame = 0; frame < 10 * 60 * framesPerSecond; frame++)
        {
            World.Step();
            count.Look();
        }
        var figures = count.Figures.ToDictionary(figure => figure.Name, figure => figure.Value);
        Assert.Equal(figures["garments_in"], figures["garments_out"] + figures["garments_in_play"]);
        Assert.InRange(figures["customers_served"], 100, 400);
        // Some notes are still in the air, and the customer in front has paid for part of his.
        Assert.InRange(figures["money_earned"], (figures["garments_out"] - 2) * 6, (figures["garments_out"] + 2) * 6);
    }

    [Fact]
    public void A_visit_elsewhere_keeps_everything_in_its_place()
    {
        Start();
        Enter();
        BuyAndHire();
        World.Run(60);
        var before = Scenes.FindAll<Storage>().Where(storage => storage is not CurrencyStorage).Sum(storage => storage.items.Count + storage.ArrivingCount);
        int staff = Scenes.FindAll<LaundryWorkerBrain>().Count;
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        Assert.True(World.RunUntil(() => SceneController.activeSceneType == SceneType.SceneSelection && !SceneManager.Instance.isSceneChanging, 20));
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
        Assert.True(World.RunUntil(() => Scenes.FindFirst<CustomerManager>() && !SceneManager.Instance.isSceneChanging, 20));

        Assert.Equal(staff, Scenes.FindAll<LaundryWorkerBrain>().Count);
        Assert.All(Bought, item => Assert.True(Find(item).IsUnlocked));
        Assert.InRange(Scenes.FindAll<Storage>().Where(storage => storage is not CurrencyStorage).Sum(storage => storage.items.Count), before - 2, before + 20);
        var count = new LaundryCount();
        Assert.True(World.RunUntil(() =>
        {
            count.Look();
            return count.Served >= 20;
        }, 120));
    }

    [Fact]
    public void A_restart_keeps_money_purchases_and_staff()
    {
        Start();
        Enter();
        BuyAndHire();
        IdleInventory.EarnMoney(777);
        int money = IdleInventory.TotalMoney;
        World.Run(30);
        Restart();
        Enter();
        Assert.True(IdleInventory.TotalMoney >= money);
        Assert.All(Bought, item => Assert.True(Find(item).IsUnlocked));
        Assert.Equal(4, Scenes.FindAll<LaundryWorkerBrain>().Count);
        Assert.True(Find(Buildings.WashingMachine2).IsAvailable);
    }

    void Enter()
    {
        Assert.True(World.RunUntil(() => SceneController.Instance && Scenes.FindFirst<CustomerManager>() && !SceneManager.Instance.isSceneChanging, 30));
        World.Run(0.5f);
    }

    static void BuyAndHire()
    {
        foreach (var item in Bought) Find(item).UnlockBuildingWithSave();
        foreach (var kind in new[] { Characters.WorkerDirty, Characters.WorkerClean })
            for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(kind);
    }

    static Building Find(BuildingItem item) => Scenes.FindAll<Building>().Single(building => building.buildingItem == item);
}
