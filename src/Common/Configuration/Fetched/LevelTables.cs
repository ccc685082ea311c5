namespace Quenvar.Common;

/// <summary>
/// What levels may say, by the end of their key, such as building_washing_machine_1_output_capacity. The first field that fits counts.
/// </summary>
sealed class LevelTables
{
    [JsonInText] public OrderedDictionary<int, IdleRemoteItem> buy = [];

    /// <summary>There are as many to hire as levels.</summary>
    [JsonInText, ReplacedWhole] public OrderedDictionary<int, IdleRemoteItem> hire = [];

    /// <summary>Pieces that somebody carries or a building holds.</summary>
    [JsonInText, Limits(1, 1000)] public OrderedDictionary<int, IdleRemoteItem> inputCapacity = [], outputCapacity = [], capacity = [];

    /// <summary>Metres in a second.</summary>
    [JsonInText, Limits(0.5, 20)] public OrderedDictionary<int, IdleRemoteItem> movementSpeed = [];

    /// <summary>Seconds, or the speed of what runs at one.</summary>
    [JsonInText, Limits(0.01, 600)] public OrderedDictionary<int, IdleRemoteItem> stackDuration = [], produceDuration = [];
}
