namespace Quenvar.CarWash;

/// <summary>Factors of a potion on how fast the player walks, washes and repairs.</summary>
public readonly record struct PotionScales(float Speed, float Washing, float Repair)
{
    /// <summary>Those without a potion.</summary>
    public static readonly PotionScales None = new(1, 1, 1);

    public static PotionScales Configured
    {
        get
        {
            var configs = LaundryRemoteConfig.Current.carWashConfigs;
            return new(configs.potionMovementSpeed, configs.potionWashBoost, configs.potionRepairBoost);
        }
    }
}
