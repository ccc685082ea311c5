namespace PlovikStudio.RemoteConfigs;

/// <summary>The offer shown in place of an interstitial.</summary>
public struct InterContainer()
{
    public InterCondition interCondition = InterCondition.GooglePlay;

    /// <summary>Seconds without input after which nothing is offered any more.</summary>
    public float maxAfkDuration = 16;

    /// <summary>Amounts that are offered at each game level; the last one holds for all that follow.</summary>
    public OrderedDictionary<CurrencyType, List<int>> currencyGroupsPerLevel = new()
    {
        [CurrencyType.Money] = [25, 50, 75, 100, 150],
        [CurrencyType.Diamond] = [1, 1, 2, 2, 2],
    };
}
