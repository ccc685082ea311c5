namespace _Game.Scripts;

/// <summary>The card of a currency.</summary>
public sealed class IAPMiniOffer : IAPOffer;
