namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <inheritdoc/>
public sealed class LaundryMoney : MoneyPiece;
