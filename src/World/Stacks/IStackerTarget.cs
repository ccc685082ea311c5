using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>Whatever a <see cref="Stacker"/> can trade with.</summary>
public interface IStackerTarget
{
    Storage.State CurrentState { get; }

    /// <summary>Full once all that is on its way has landed.</summary>
    bool IsFullPotentially { get; }

    bool IsStackerTargetAvailable { get; }
}

/// <summary>Takes items.</summary>
public interface IInputContainer : IStackerTarget
{
    /// <summary>The kinds that it accepts, in the order in which it wants them.</summary>
    List<Currency> Currencies { get; }

    /// <summary>Runs the way of each item in, so that no carrier can strand one by going.</summary>
    Component Owner { get; }

    /// <summary>Whether it accepts any of the kinds.</summary>
    bool HasCurrency(List<Currency> kinds);

    IEnumerator AddItem(ResourceItem item, float duration);
}

/// <summary>Hands items out.</summary>
public interface IOutputContainer : IStackerTarget
{
    /// <summary>The item that would come next.</summary>
    ResourceItem? LastItem { get; }

    /// <summary>Whether it holds an item of any of the kinds.</summary>
    bool HasCurrencyInStorage(List<Currency> kinds);

    bool TryGettingItem(IStacker stacker, [NotNullWhen(true)] out ResourceItem? item);
}
