namespace _Game.Scripts.BuildingSystem;

/// <summary>One line of a price: so many units of a currency that the wallet knows.</summary>
public sealed record Cost(string currencyID, int amount);
