namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece of money, with the icon that flies to the counter for it.</summary>
public interface IEconomyCurrency
{
    /// <summary>The icon that flies to the counter for a collected piece.</summary>
    Template<UiImage>? PrefabUI { get; }

    int Value { get; }
}
