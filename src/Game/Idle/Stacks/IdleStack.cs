using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The column of items that somebody carries.</summary>
public class IdleStack : Component
{
    /// <summary>The kinds that it takes.</summary>
    public List<Currency> collectibleCurrencies = [];

    /// <summary>Asked before a storage lets go of an item: a refused one would belong to nobody.</summary>
    public virtual bool CanAccept(ResourceItem item) => collectibleCurrencies.Contains(item.currency);
}
