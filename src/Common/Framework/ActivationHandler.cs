/*
 * Keeps two lists of ids, requests and blocks, and derives one shared state from them. Each public
 * method changes the lists and ends in Refresh, which works out the state and raises the event,
 * even if nothing changed. A single block outweighs any number of requests.
 */
namespace _Game.Scripts.Utilities;

/// <summary>Something shared that is active only while somebody asks for it and nobody blocks it.</summary>
public sealed class ActivationHandler
{
    readonly List<int> _activationRequesters = [], _activationBlockers = [];

    public ActivationHandler() { }

    /// <summary>
    /// The given state lasts only until the first change, when Refresh replaces it with what the
    /// lists say.
    /// </summary>
    public ActivationHandler(bool isActive) => IsActive = isActive;

    public event Action<bool>? OnActivityChanged;

    public bool IsActive { get; private set; }

    public void RequestActivation(int id) => Add(_activationRequesters, id);

    public void ReleaseActivationRequest(int id) => Remove(_activationRequesters, id);

    public void RequestActivationBlock(int id) => Add(_activationBlockers, id);

    public void ReleaseActivationBlock(int id) => Remove(_activationBlockers, id);

    public void Clear()
    {
        _activationRequesters.Clear();
        _activationBlockers.Clear();
        Refresh();
    }

    void Add(List<int> ids, int id)
    {
        // An id is listed once however often it asks, so one release ends it.
        if (!ids.Contains(id)) ids.Add(id);
        Refresh();
    }

    void Remove(List<int> ids, int id)
    {
        ids.Remove(id);
        Refresh();
    }

    void Refresh()
    {
        IsActive = _activationRequesters.Count > 0 && _activationBlockers.Count == 0;
        OnActivityChanged.Raise(IsActive);
    }
}
