using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>All money spots of the scene, for boosts.</summary>
public sealed class CarwashReferenceContainer
{
    public CurrencyStorage[] currencyStorages = [];

    public CurrencyStorage[] CurrencyStorages => currencyStorages;
}
