namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>A money spot, as collectors and boosts see it.</summary>
public interface ICurrencyStorage
{
    /// <summary>Raised when somebody begins to pay, but not for what is added silently.</summary>
    event Action? OnCurrencyAdded;

    event Action? OnCurrencyStorageActivated;

    /// <summary>Whether the service that is paid here is open.</summary>
    bool IsActivated { get; }

    bool HasMoney { get; }
    SceneObject Transform { get; }

    /// <summary>A sample of the spot's money, to read its currency and value from.</summary>
    MoneyPiece StorageCurrency { get; }

    /// <summary>Lets one piece of money jump to its place.</summary>
    void AddSingleMoney(MoneyPiece piece);

    /// <summary>Lets that much money, and the wardrobe's bonus, fly in from somewhere.</summary>
    void AddMoney(SceneObject spawnPosition, int moneyCount);

    /// <summary>Lets that much money, and the wardrobe's bonus, fly in from somewhere without telling anybody.</summary>
    void AddMoneySilently(SceneObject spawnPosition, int moneyCount);

    /// <summary>Starts to pay out all money that lies here. False if there is none, or the payout is under way.</summary>
    bool CollectMoney();
}
