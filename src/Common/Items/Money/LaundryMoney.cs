namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece of the laundry's money.</summary>
public sealed class LaundryMoney : MoneyPiece;
