using ZandrelSDK;

namespace Quenvar.Extras;

/// <summary>Base of lists of ranks around the player's own.</summary>
public abstract class RankScroller<T> : ScrollDataSource<T> where T : new()
{
    protected const int Limit = 100;

    string? _id;

    /// <summary>Loads the ranks of one list. Those of another one go at once, and the place in their pages with them.</summary>
    protected Task<bool> Load(string id, UiText title, Func<INakamaAdapter, Task<T>> ask)
    {
        if (_id != id)
        {
            data = new();
            ReloadData();
        }
        _id = id;
        title.Text = id;
        return Load(() => ask(SampleServerRequests.Adapter));
    }
}
