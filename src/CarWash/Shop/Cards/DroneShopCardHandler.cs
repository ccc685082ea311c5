namespace _Game.Scripts;

/// <inheritdoc/>
public sealed class DroneShopCardHandler : ShopCardHandler;
