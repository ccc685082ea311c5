using Quenvar.DevTools;

namespace PlovikStudio.Managers;

/// <summary>Storage for the developer panels: numbers that outlive a restart, and a way to begin anew. Lives in the managers scene.</summary>
public sealed class DebugManager : Singleton<DebugManager>
{
    /// <summary>The file of the panels' own numbers.</summary>
    public const string DebugDataKey = "DebugData";

    /// <summary>Raised when the saves have been deleted.</summary>
    public VoidEvent onES3Clear = new();

    /// <summary>Deletes all saves, or all but the panels' numbers.</summary>
    public void ClearES3Data(bool keepProtected)
    {
        SaveStore.EraseEverything(entry =>
        {
            Log.Info($"{(entry is DirectoryInfo ? "Dir" : "File")}.FullName: {entry.FullName}");
            return keepProtected && Path.GetFileNameWithoutExtension(entry.Name) == DebugDataKey;
        });
        Log.Info("All saves are cleared. Nothing is saved until the next start.");
        if (!keepProtected) onES3Clear.Raise();
        var levels = Scenes.FindFirst<IHasLevels>();
        if (levels.IsAlive()) levels.RestartCurrentLevel();
        GamePause.GoOn();
    }

    public bool CheckEditorDataExists(string key) => SaveStore.Has(key, DebugDataKey);

    public void SaveEditorData(string key, float value) => SaveStore.Save(key, DebugDataKey, value);

    public void RemoveEditorData(string key) => SaveStore.DeleteKey(key, DebugDataKey);

    public float GetEditorData(string key, float defaultValue) => SaveStore.Load(key, DebugDataKey, defaultValue);
}
