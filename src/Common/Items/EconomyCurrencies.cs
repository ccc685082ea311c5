namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece with a place in the world.</summary>
public interface IResourceItem
{
    SceneObject Transform { get; }
    Currency Currency { get; }
}

/// <summary>A piece of money, with the icon that flies to the counter for it.</summary>
public interface IEconomyCurrency
{
    /// <summary>What flies to the counter.</summary>
    Template<UiImage>? PrefabUI { get; }

    int Value { get; }
}

/// <summary>What the money pieces of all businesses have in common. Has no hooks; the pile that holds it reads it.</summary>
public abstract class MoneyPiece : Component, IResourceItem, IEconomyCurrency
{
    public Currency currency = null!;
    public int value;

    public SceneObject Transform => Object;
    public Currency Currency => currency;
    public Template<UiImage>? PrefabUI { get; set; }
    public int Value => value;
}

/// <inheritdoc/>
public sealed class LaundryMoney : MoneyPiece;

/// <inheritdoc/>
public sealed class CarpetMoney : MoneyPiece;

/// <inheritdoc/>
public sealed class CarWashMoney : MoneyPiece;
