namespace _Game.Scripts;

/// <summary>The shop's card of an amount of one currency.</summary>
public sealed class IAPMiniOffer : IAPOffer;
