namespace Quenvar.Game;

/// <summary>What the attribution service hears of by name: counts that are reached and parts of businesses that are bought.</summary>
public static class AttributionMilestones
{
    static readonly (ProgressEventType Type, string Word, int[] Targets)[] Counts =
    [
        (ProgressEventType.Rewarded, "Rewarded", [3, 10, 30, 100]),
        (ProgressEventType.Interstitial, "Interstitial", [3, 10, 30]),
        (ProgressEventType.TimeSpent, "Played", [10, 30, 60, 180, 600]), // minutes
    ];

    /// <summary>Ends the names of a business's two milestones.</summary>
    const string Half = "Half", All = "All";

    /// <summary>Name of the shoe room, which counts by itself, though it belongs to the laundry.</summary>
    const string ShoeRoom = "Shoe";

    /// <summary>The names of all milestones' events. Their tokens stand in the settings.</summary>
    public static IEnumerable<string> Names =>
    [
        .. Counts.SelectMany(count => count.Targets, (count, target) => $"{count.Word}{target}"),
        .. Business.All.Where(HasMilestones).Select(NameOf).Append(ShoeRoom).SelectMany(name => new[] { name + Half, name + All }),
    ];

    /// <summary>The counts with which a new player begins.</summary>
    public static List<ProgressEventContainer> CreateProgressCounts() => [.. Counts.Select(count => new ProgressEventContainer
    {
        progressEventType = count.Type,
        adjustRewardBlockList = [.. count.Targets.Select(target => new ProgressEventBlock($"{count.Word}{target}", target))],
    })];

    /// <summary>Groups the buildings of a business for its two milestones: half and all of what can be bought.</summary>
    public static List<EventBuildingGroup> GroupsOf(Business business, IEnumerable<(BuildingItem Item, IBuilding Building)> buildings)
    {
        var groups = new List<EventBuildingGroup>();
        if (!HasMilestones(business)) return groups;
        var forSale = buildings.Where(entry => entry.Item.cost.costType != CostType.Free);
        foreach (var venue in forSale.GroupBy(entry => VenueOf(business, entry.Item), entry => entry.Building))
        {
            int count = venue.Count();
            groups.Add(new(venue.Key + Half, [.. venue], (count + 1) / 2));
            groups.Add(new(venue.Key + All, [.. venue], count));
        }
        return groups;
    }

    static string VenueOf(Business business, BuildingItem item) =>
        item.id.StartsWith("shoe_", StringComparison.Ordinal) ? ShoeRoom : NameOf(business);

    static string NameOf(Business business) => char.ToUpperInvariant(business.Key[0]) + business.Key[1..];

    /// <summary>Whether a business has milestones. The town has none: it only leads from one business to the next.</summary>
    static bool HasMilestones(Business business) => business.House is not null;
}
