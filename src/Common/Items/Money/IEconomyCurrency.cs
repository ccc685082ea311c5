namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece of money, with the icon that flies to the counter for it.</summary>
public interface IEconomyCurrency
{
    /// <summary>What flies to the counter.</summary>
    Template<UiImage>? PrefabUI { get; }

    int Value { get; }
}
