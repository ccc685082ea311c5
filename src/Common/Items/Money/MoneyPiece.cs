using PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

namespace Quenvar.Common;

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
