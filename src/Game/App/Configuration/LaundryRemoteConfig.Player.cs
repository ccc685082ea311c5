namespace PlovikStudio.RemoteConfigs;

// The player and what he rides or wears on his hands.
public partial class LaundryRemoteConfig
{
    /// <summary>Factor on the player's speed.</summary>
    [JsonPropertyName("playerMoveSpeedFactor")] public float playerMoveSpeedFactor = 1;

    /// <summary>Divides the time that the player and customers need to pick up a piece.</summary>
    [JsonPropertyName("playerStackSpeedFactor")] public float playerStackSpeedFactor = 1;

    /// <summary>The player leaves a trail.</summary>
    [JsonPropertyName("hasPlayerTrails")] public bool hasPlayerTrails = true;

    /// <summary>Factor on speed while riding the hoverboard.</summary>
    [JsonPropertyName("hoverboardSpeedFactor")] public float hoverboardSpeedFactor = 1.5f;

    /// <summary>Seconds of a ride on it.</summary>
    [JsonPropertyName("hoverboardUsingDuration")] public float hoverboardUsingDuration = 120;

    /// <summary>Factor on speed while riding the broom.</summary>
    [JsonPropertyName("broom_speed_factor")] public float broomSpeedFactor = 1.5f;

    [JsonPropertyName("broom_using_duration")] public float broomUsingDuration = 120;

    /// <summary>Factor on speed while riding the flying carpet.</summary>
    [JsonPropertyName("carpet_speed_factor")] public float carpetSpeedFactor = 1.5f;

    /// <summary>Seconds of a ride on it.</summary>
    [JsonPropertyName("carpet_using_duration")] public float carpetUsingDuration = 120;

    /// <summary>Gloves that raise what the player carries are offered.</summary>
    [JsonPropertyName("has_gloves")] public bool hasGloves;

    /// <summary>Per cent that they add.</summary>
    [JsonPropertyName("glove_capacity_increase_value")] public int gloveCapacityIncreaseValue = 10;

    /// <summary>Seconds between two offers of gloves.</summary>
    [JsonPropertyName("gloves_repeat_time")] public int glovesRepeatTime = 30;

    /// <summary>Seconds that gloves last.</summary>
    [JsonPropertyName("gloves_using_duration")] public int glovesUsingDuration = 30;
}
