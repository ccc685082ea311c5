namespace _Game.Scripts;

/// <summary>Keeps something in memory while its scene is away.</summary>
public interface ISaver
{
    /// <summary>The saver's own key and what it wants back.</summary>
    KeyValuePair<string, object?> SaveQuitData();

    /// <summary>Looks its key up in <see cref="DataSaveManager.savingObjects"/> and restores itself.</summary>
    void LoadQuitData();

    void Subscribe() => DataSaveManager.Instance.Subscribe(this);

    void UnSubscribe() => DataSaveManager.Instance.UnSubscribe(this);
}
