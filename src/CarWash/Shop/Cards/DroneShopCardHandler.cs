namespace _Game.Scripts;

/// <summary>Sits beside the drone's card, to which it has nothing to add.</summary>
public sealed class DroneShopCardHandler : ShopCardHandler;
