namespace _Game.Scripts;

/// <summary>Numbers of the car wash.</summary>
public class CarWashConfigs
{
    /// <summary>Customers that one roll of paper lasts for.</summary>
    public int customerPerToiletPaper = 5;

    public int onboardingMoney = 150;
    public bool isCameraRotating = true;
    [JsonPropertyName("car_wash_entrance_configs")] public CarWashEntranceRoomConfigs carWashEntranceRoomConfigs = new();

    /// <summary>Cars after which the automatic wash needs care.</summary>
    [JsonPropertyName("auto_service_broken")] public int autoWashRepairAmount = 5;

    public int engineerSpawnThreshold = 1;

    /// <summary>Seconds for one car in the automatic wash.</summary>
    [JsonPropertyName("auto_wash_machine_duration")] public float autoWashDuration = 8;

    public float potionMovementSpeed = 1.5f;
    public float potionRepairBoost = 1.5f;
    public float potionWashBoost = 1.5f;
}
