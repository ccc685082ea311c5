using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Pays for every clean pair that is put on the desk. The scene connects the desk's item-added event to it.</summary>
public sealed class ShoeCheckOut : Building
{
    const int ScorePerPair = 2;

    /// <summary>The pile for what customers pay.</summary>
    public CurrencyStorage currencyStorage = null!;

    /// <summary>Where notes set out for the money pile.</summary>
    public SceneObject moneyJumpStartPos = null!;
    public float moneyJumpDuration = 0.4f;

    public float delayBetweenMoneys = 0.2f;
    public int moneyCountPerShoe = 5;

    /// <summary>Where clean pairs are handed in.</summary>
    public CheckOutInputStorage checkOutInputStorage = null!;

    public void AddItemToCurrencyStorage(ResourceItem pair)
    {
        ScoreCounter.Instance.AddScore(ScorePerPair);
        currencyStorage.StartRoutine(DelayedAddItem());
    }

    /// <summary>Pays for one pair. Run it as a routine of the pile, which pays what is missing if the player goes meanwhile.</summary>
    public IEnumerator DelayedAddItem() => currencyStorage.GenerateItems(
        currencyStorage.currencies[0].template!, moneyJumpStartPos, moneyCountPerShoe, ProduceMethod.JumpOut, moneyJumpDuration,
        PriceOf(checkOutInputStorage.currencies[0]), Wait.Seconds(delayBetweenMoneys));

    /// <summary>Price of a pair. The configuration may name shoes as they leave or as they were brought.</summary>
    static int PriceOf(Currency shoes)
    {
        var prices = LaundryRemoteConfig.Current.itemPrices;
        if (prices.TryGetValue(shoes.id, out int price)) return price;
        string dirtyId = shoes.id.Replace("_clean", "_dirty");
        return prices.TryGetValue(dirtyId, out price) ? price : LaundryRemoteConfig.Current.moneyValueMultiplier;
    }
}
