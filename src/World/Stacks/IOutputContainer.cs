using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>Something that hands items out to a carrier.</summary>
public interface IOutputContainer : IStackerTarget
{
    /// <summary>The item that the container would hand out next.</summary>
    ResourceItem? LastItem { get; }

    /// <summary>Whether the container holds an item of any of the kinds.</summary>
    bool HasCurrencyInStorage(List<Currency> kinds);

    bool TryGettingItem(IStacker stacker, [NotNullWhen(true)] out ResourceItem? item);
}
