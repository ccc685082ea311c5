namespace Quenvar.Content;

/// <summary>A place that the player travels to: the laundry, another business, or the town between them.</summary>
/// <param name="Type">What code and save files know it by.</param>
/// <param name="Key">What offers know it by; also the name of its scene.</param>
public sealed record Business(SceneType Type, string Key)
{
    /// <summary>
    /// All there are, in the order of their rows; whoever holds the rows says so before the game begins. The first stands in for whatever is missing.
    /// </summary>
    public static Business[] All { get; set; } = [];

    /// <summary>Once when the game starts, wherever the player is.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Builds its scene. Without one it can't be entered yet.</summary>
    public SceneBuilder? Build { get; init; }

    /// <summary>
    /// Where its scene stands in the world; all its plans are seen from there. What is remembered by place alone would get mixed up if two
    /// businesses came near each other.
    /// </summary>
    public required Vector3 Origin { get; init; }

    /// <summary>Where the player begins, seen from the origin. Into the town he comes through the door of the business that he has left.</summary>
    public Vector3 Start { get; init; }

    /// <summary>The house in town through whose door one gets there, if it stands open by now or can be bought.</summary>
    public BuildingItem? House { get; init; }

    /// <summary>What is earned and spent there.</summary>
    public required Currency Money { get; init; }

    /// <summary>What a piece of laundry money is worth there.</summary>
    public Func<float> ExchangeRate { get; init; } = static () => 1;

    /// <summary>What is counted on the screen there.</summary>
    public required CurrencyType[] Counters { get; init; }

    /// <summary>Which of those buttons are shown there that not all businesses have. A button that no business names is shown everywhere.</summary>
    public required ButtonType[] Buttons { get; init; }

    /// <summary>What stands about is still there after a visit elsewhere.</summary>
    public bool KeepsWhatStandsAbout { get; init; }

    /// <summary>How the doors look that close before the way there; without a look they are plain and bear the name of its house.</summary>
    public DoorLook? DoorLook { get; init; }

    /// <summary>What closes instead of these doors.</summary>
    public Func<SceneChangeEffectHandler, ISceneChangeEffect>? Doors { get; init; }

    /// <summary>Adds what steers the player there.</summary>
    public required Func<SceneObject, PlayerBrain> Brain { get; init; }

    /// <summary>Adds what he carries with there, below the brain: hands at least, even where there is nothing to carry.</summary>
    public required Action<SceneObject, PlayerCharacter> Load { get; init; }

    /// <summary>Sets up the camera that follows the player, given last, and adds what is special about it.</summary>
    public required Func<CameraShot, SceneObject, CameraZoomer> Camera { get; init; }

    /// <summary>Of the money that lies before its house once, in the configuration and in the preferences.</summary>
    public string PrizeKey => $"map_{Key}_money";

    /// <summary>None for the scenes of start-up.</summary>
    public static Business? Find(SceneType type)
    {
        foreach (var business in All)
            if (business.Type == type) return business;
        return null;
    }

    public static Business Of(SceneType type) => Find(type) ?? All[0];

    /// <summary>What closes belongs to the business that is entered or, on the way into the town, left.</summary>
    public static ISceneChangeEffect? FindDoors(SceneChangeEffectHandler doors, SceneType entered, SceneType left) =>
        (Find(entered) is { House: not null } business ? business : Of(left)).Doors?.Invoke(doors);

    /// <summary>Truncated, as for all amounts that are shown or paid.</summary>
    public int Exchange(int laundryMoney) => ExchangeRate() is var rate && rate == 1 ? laundryMoney : (int)(laundryMoney * rate);
}
