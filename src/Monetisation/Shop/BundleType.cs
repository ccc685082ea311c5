namespace _Game.Scripts;

/// <summary>The packs of the shop. Their numbers are kept.</summary>
public enum BundleType { Pack1, Pack2, FairyPack, BarbiePack, BarbieKenPack, WorkerBoost = 7 }

/// <summary>What some packs bring about besides what they hold.</summary>
public static class BundleTypeExtensions
{
    /// <summary>
    /// Whether a pack ends the ad breaks of everybody who has any, whatever the configuration says, and its card goes once it is bought.
    /// </summary>
    public static bool IsPremiumPack(this BundleType bundle) => bundle is BundleType.Pack1 or BundleType.Pack2;
}
