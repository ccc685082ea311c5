namespace _Game.Scripts;

/// <summary>Something that takes items from a carrier.</summary>
public interface IInputContainer : IStackerTarget
{
    /// <summary>The kinds of items that the container accepts, in the order in which it wants them.</summary>
    List<Currency> Currencies { get; }

    /// <summary>Runs the flight of each item into the container, so that no carrier can strand one by going.</summary>
    Component Owner { get; }

    /// <summary>Whether the container accepts any of the kinds.</summary>
    bool HasCurrency(List<Currency> kinds);

    IEnumerator AddItem(ResourceItem item, float seconds);
}
