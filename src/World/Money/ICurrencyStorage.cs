using PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>A money spot, as collectors and boosts see it.</summary>
public interface ICurrencyStorage
{
    /// <summary>Somebody has begun to pay; not raised for what is added silently.</summary>
    event Action? OnCurrencyAdded;

    event Action? OnCurrencyStorageActivated;

    /// <summary>The service that is paid here is open.</summary>
    bool IsActivated { get; }

    bool HasMoney { get; }
    SceneObject Transform { get; }

    /// <summary>A piece of the spot's money, to read from.</summary>
    MoneyPiece StorageCurrency { get; }

    /// <summary>Lets one piece jump to its place.</summary>
    void AddSingleMoney(MoneyPiece piece);

    /// <summary>Lets that much money, and the wardrobe's bonus, fly in from somewhere.</summary>
    void AddMoney(SceneObject spawnPosition, int moneyCount);

    /// <summary>The same without telling anybody.</summary>
    void AddMoneySilently(SceneObject spawnPosition, int moneyCount);

    /// <summary>Starts to pay out all that lies there. False if there is nothing, or it is under way.</summary>
    bool CollectMoney();
}
