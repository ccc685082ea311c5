namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece of the car wash's money.</summary>
public sealed class CarWashMoney : MoneyPiece;
