namespace Quenvar.World;

/// <summary>Where the player can travel to: the laundry, another business, or the town between them.</summary>
/// <param name="Type">What code and save files know the destination by.</param>
/// <param name="Key">What offers know the destination by; also the name of its scene.</param>
public sealed record Business(SceneType Type, string Key)
{
    /// <summary>
    /// All destinations, in the order of their rows. Set by whoever holds the rows, before the game
    /// begins. The first one stands in for any that is missing.
    /// </summary>
    public static Business[] All { get; set; } = [];

    /// <summary>Runs once when the game starts, wherever the player is.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Builds the scene of the destination, which can't be entered without one.</summary>
    public SceneBuilder? Build { get; init; }

    /// <summary>
    /// Where the scene of the destination stands in the world; all its plans are seen from there. What is remembered by position alone would get
    /// mixed up if two destinations came near each other.
    /// </summary>
    public required Vector3 Origin { get; init; }

    /// <summary>Where the player begins, seen from the origin. Into the town he comes through the door of the business that he has left.</summary>
    public Vector3 StartPosition { get; init; }

    /// <summary>The house in town through whose door one gets into the business, if it stands open by now or can be bought.</summary>
    public BuildingItem? House { get; init; }

    /// <summary>The currency that is earned and spent at the destination.</summary>
    public required Currency Money { get; init; }

    /// <summary>What a unit of laundry money is worth in the money of this destination.</summary>
    public Func<float> GetExchangeRate { get; init; } = static () => 1;

    /// <summary>The currencies that are counted on the screen at this destination.</summary>
    public required CurrencyType[] ShownCurrencies { get; init; }

    /// <summary>Buttons that this destination has and others may lack. A button that no destination names is shown everywhere.</summary>
    public required ButtonType[] Buttons { get; init; }

    /// <summary>How far the player has got at the destination, for reports; null where nothing tells.</summary>
    public Func<int>? GetLevel { get; init; }

    /// <summary>Whether what stands about at the destination is still there after a visit elsewhere.</summary>
    public bool KeepsWhatStandsAbout { get; init; }

    /// <summary>How the doors look that close on the way to the destination; without a look they are plain and bear the name of its house.</summary>
    public DoorFrontLook? DoorLook { get; init; }

    /// <summary>What closes on the way to the destination instead of the usual doors.</summary>
    public Func<SceneChangeEffectHandler, ISceneChangeEffect>? ChooseDoors { get; init; }

    /// <summary>Adds the brain that steers the player at the destination.</summary>
    public required Func<SceneObject, PlayerBrain> AddBrain { get; init; }

    /// <summary>
    /// Adds what the player carries things with at the destination, below the brain: hands at least, even where there is nothing to carry.
    /// </summary>
    public required Action<SceneObject, PlayerCharacter> AddHands { get; init; }

    /// <summary>Sets up the camera that follows the player, given last, and adds what is special about it at this destination.</summary>
    public required Func<CameraShot, SceneObject, CameraZoomer> SetUpCamera { get; init; }

    /// <summary>Whether quests are shown and claimed at the destination.</summary>
    public bool HasQuests => Buttons.Contains(ButtonType.Quest);

    /// <summary>Whether something can be had for real money at the destination.</summary>
    public bool HasShop => Buttons.Contains(ButtonType.Shop);

    /// <summary>Key of the money that lies before the house of the business once, in the configuration and in the preferences.</summary>
    public string PrizeKey => $"map_{Key}_money";

    /// <summary>The destination with a scene of that type; null for the scenes of start-up.</summary>
    public static Business? Find(SceneType type)
    {
        foreach (var business in All)
            if (business.Type == type) return business;
        return null;
    }

    public static Business Of(SceneType type) => Find(type) ?? All[0];

    /// <summary>
    /// The doors for a change of scenes: those of the business that is entered or, on the way into the town, of the one that is left.
    /// </summary>
    public static ISceneChangeEffect? FindDoors(SceneChangeEffectHandler doors, SceneType entered, SceneType left) =>
        (Find(entered) is { House: not null } business ? business : Of(left)).ChooseDoors?.Invoke(doors);

    /// <summary>What an amount of laundry money is worth at this destination. Truncated, as for all amounts that are shown or paid.</summary>
    public int Exchange(int laundryMoney) => GetExchangeRate() is var rate && rate == 1 ? laundryMoney : (int)(laundryMoney * rate);
}
