namespace _Game.Scripts;

/// <summary>The drone needs no more words.</summary>
public sealed class DroneShopCardHandler : ShopCardHandler;
