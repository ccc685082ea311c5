namespace Quenvar.Engine;

/// <summary>Listeners that can change while they are being called: each change makes a new array, so a call walks over what was there.</summary>
public abstract class ListenerList<THandler> where THandler : Delegate
{
    private protected THandler[] Listeners { get; private set; } = [];

    public void Add(THandler listener) => Listeners = [.. Listeners, listener];

    /// <summary>Removing a listener that isn't there is harmless.</summary>
    public void Remove(THandler listener)
    {
        int index = Array.IndexOf(Listeners, listener);
        if (index >= 0) Listeners = [.. Listeners[..index], .. Listeners[(index + 1)..]];
    }
}
