namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece of the carpet shop's money.</summary>
public sealed class CarpetMoney : MoneyPiece;
