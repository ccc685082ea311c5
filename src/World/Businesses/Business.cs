namespace Quenvar.World;

/// <summary>A business of the player, with a scene of its own. The town between them counts as one, too.</summary>
/// <param name="Type">What code and save files know the business by.</param>
/// <param name="Key">What offers know the business by; also the name of its scene.</param>
public sealed record Business(SceneType Type, string Key)
{
    /// <summary>
    /// All businesses, in the order of their rows. Set by whoever holds the rows, before the game
    /// begins. The first one stands in for any that is missing.
    /// </summary>
    public static Business[] All { get; set; } = [];

    /// <summary>Runs once when the game starts, wherever the player is.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Builds the scene of the business, which can't be entered without one.</summary>
    public SceneBuilder? Build { get; init; }

    /// <summary>
    /// Where the scene of the business stands in the world; all its plans are seen from there. What is remembered by position alone would get
    /// mixed up if two businesses came near each other.
    /// </summary>
    public required Vector3 Origin { get; init; }

    /// <summary>Where the player begins, seen from the origin. Into the town he comes through the door of the business that he has left.</summary>
    public Vector3 StartPosition { get; init; }

    /// <summary>The house in town through whose door one gets into the business, if it stands open by now or can be bought.</summary>
    public BuildingItem? House { get; init; }

    /// <summary>The currency that is earned and spent in the business.</summary>
    public required Currency Money { get; init; }

    /// <summary>What a unit of laundry money is worth in the money of this business.</summary>
    public Func<float> GetExchangeRate { get; init; } = static () => 1;

    /// <summary>The currencies that are counted on the screen in this business.</summary>
    public required CurrencyType[] ShownCurrencies { get; init; }

    /// <summary>Buttons that this business has and others may lack. A button that no business names is shown everywhere.</summary>
    public required ButtonType[] Buttons { get; init; }

    /// <summary>How far the player has got in the business, for reports; null where nothing tells.</summary>
    public Func<int>? GetLevel { get; init; }

    /// <summary>Whether what stands about in the business is still there after a visit elsewhere.</summary>
    public bool KeepsWhatStandsAbout { get; init; }

    /// <summary>How the doors look that close on the way to the business; without a look they are plain and bear the name of its house.</summary>
    public DoorFrontLook? DoorLook { get; init; }

    /// <summary>What closes on the way to the business instead of the usual doors.</summary>
    public Func<SceneChangeEffectHandler, ISceneChangeEffect>? ChooseDoors { get; init; }

    /// <summary>Adds the brain that steers the player in the business.</summary>
    public required Func<SceneObject, PlayerBrain> AddBrain { get; init; }

    /// <summary>
    /// Adds what the player carries things with in the business, below the brain: hands at least, even where there is nothing to carry.
    /// </summary>
    public required Action<SceneObject, PlayerCharacter> AddHands { get; init; }

    /// <summary>Sets up the camera that follows the player, given last, and adds what is special about it in this business.</summary>
    public required Func<CameraShot, SceneObject, CameraZoomer> SetUpCamera { get; init; }

    /// <summary>Whether quests are shown and claimed in the business.</summary>
    public bool HasQuests => Buttons.Contains(ButtonType.Quest);

    /// <summary>Whether something can be had for real money in the business.</summary>
    public bool HasShop => Buttons.Contains(ButtonType.Shop);

    /// <summary>Key of the money that lies before the house of the business once, in the configuration and in the preferences.</summary>
    public string PrizeKey => $"map_{Key}_money";

    /// <summary>The business with a scene of that type; null for the scenes of start-up.</summary>
    public static Business? Find(SceneType type)
    {
        foreach (var business in All)
            if (business.Type == type) return business;
        return null;
    }

    /// <summary>The business with a scene of that type, or the first one.</summary>
    public static Business Of(SceneType type) => Find(type) ?? All[0];

    /// <summary>
    /// The doors for a change of scenes: those of the business that is entered or, on the way into the town, of the one that is left.
    /// </summary>
    public static ISceneChangeEffect? FindDoors(SceneChangeEffectHandler doors, SceneType entered, SceneType left)
    {
        var owner = Find(entered) is { House: not null } business ? business : Of(left);
        return owner.ChooseDoors?.Invoke(doors);
    }

    /// <summary>What an amount of laundry money is worth in this business. Truncated, as for all amounts that are shown or paid.</summary>
    public int Exchange(int laundryMoney)
    {
        float rate = GetExchangeRate();
        return rate == 1 ? laundryMoney : (int)(laundryMoney * rate);
    }
}
