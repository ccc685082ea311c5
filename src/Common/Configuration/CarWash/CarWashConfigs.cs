namespace _Game.Scripts;

/// <summary>Numbers of the car wash.</summary>
public class CarWashConfigs
{
    /// <summary>Customers that one roll of paper lasts for.</summary>
    [Limits(1)] public int customerPerToiletPaper = 5;

    [Limits(1)] public int onboardingMoney = 150;
    public bool isCameraRotating = true;
    [JsonPropertyName("car_wash_entrance_configs")] public CarWashEntranceRoomConfigs carWashEntranceRoomConfigs = new();

    /// <summary>Cars after which the automatic wash needs care.</summary>
    [JsonPropertyName("auto_service_broken"), Limits(1)] public int autoWashRepairAmount = 5;

    public int engineerSpawnThreshold = 1;

    /// <summary>Seconds for one car in the automatic wash.</summary>
    [JsonPropertyName("auto_wash_machine_duration"), Limits(0.1, 600)] public float autoWashDuration = 8;

    [Limits(0.1, 10)] public float potionMovementSpeed = 1.5f;
    [Limits(0.1, 10)] public float potionRepairBoost = 1.5f;
    [Limits(0.1, 10)] public float potionWashBoost = 1.5f;
}
