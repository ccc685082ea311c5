namespace Quenvar.Content;

/// <summary>Sets the wallet up with all that there is to own.</summary>
public static class WalletSetup
{
    /// <summary>Adds the wallet and the keeper of what scenes leave behind, each on an object of its own.</summary>
    /// <param name="keys">The same table that the game manager holds.</param>
    public static IdleInventory Create(BuildingUniqueKeyConnection keys)
    {
        Scenes.Create("DataSaveManager", null, made => made.Add<DataSaveManager>(it =>
            it.keepsData = static scene => Business.Find(scene) is { KeepsWhatStandsAbout: true }));
        return Scenes.Create("IdleInventory", null, made =>
        {
            var references = made.Add<IdleReferences>(it =>
            {
                it.vipDirtyCarpet = Currencies.DirtyCarpets[(int)CarpetCustomerType.Vip];
                it.moneyCurrency = Currencies.Money;
                it.diamondCurrency = Currencies.Diamond;
                it.ticketCurrency = Currencies.Ticket;
                it.carpetMoneyCurrency = Currencies.CarpetMoney;
                it.carwashMoney = Currencies.CarWashMoney;
                it.currencies.AddRange(Currencies.WalletCurrencies);
                it.characters.AddRange(Characters.All);
                it.workerShopItems = Characters.MakeShopItems();
            });
            var events = made.Add<IdleEvents>();
            return made.Add<IdleInventory>(it =>
            {
                it.idleReferences = references;
                it.events = events;
                it.buildingUniqueKeyConnection = keys;
            });
        });
    }
}
