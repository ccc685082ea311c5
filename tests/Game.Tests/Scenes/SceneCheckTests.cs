namespace Quenvar.Tests;

public sealed class SceneCheckTests : GameRun
{
    [Fact]
    public void What_can_never_work_is_told_when_the_scene_is_built()
    {
        Start();
        WaitForGame();
        World.Run(0.5f);
        var laundry = Scenes.FindFirst<LaundrySceneController>()!.Object.Parent!;
        var item = new BuildingItem
        {
            id = "steamer", requires = [Buildings.SecondRail], cost = new() { costType = CostType.Currency, currency = Currencies.Money },
            craftItem = new() { resourceCurrency = Currencies.Diamond, yieldCurrency = Currencies.Ticket },
        };
        var steamer = TableMachines.AddWasher(item, new(30, 0, 0), zone: new(0, 0, 2), parent: laundry);
        steamer.inputStorage.NotForCustomers();
        steamer.outputStorage.NotForCustomers();
        laundry.PutAt(Furniture.Bench, steamer.Object.LocalPosition).Blocking(1, 1);
        foreach (string fault in new[]
        {
            "stands outside the house", "has no price", "is bought outside", "leaves its buyer",
            "never gets any diamond", "makes ticket, which nobody takes", "whose row names no template",
            "takes diamond, which no worker carries", "makes ticket, which no worker carries",
            "Input of steamer can't be reached", "Output of steamer can't be reached", "has no name",
            "stand in each other",
        }) World.Expect(fault);
        SceneCheck.Run(laundry, Businesses.Laundry);
    }
}
