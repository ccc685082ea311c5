namespace PlovikStudio.Utilities;

/// <summary>Base of what saves a record under an id of its own. The id is written out where the object is built.</summary>
public class UniqueMonoBehaviour : Component, IUniqueKeyContainer
{
    /// <summary>All living components of this kind by their id.</summary>
    public static readonly Dictionary<string, UniqueMonoBehaviour> AllGuids = [];

    public string uniqueId = "";

    static UniqueMonoBehaviour() => Statics.OnReset(AllGuids.Clear);

    public virtual string UniqueID => uniqueId;

    protected override void OnCreate()
    {
        if (uniqueId.Length > 0 && !AllGuids.TryAdd(uniqueId, this))
            Log.Error($"{Name} and {AllGuids[uniqueId].Name} share the id {uniqueId} and would share one record.");
    }

    protected override void OnDestroy()
    {
        if (AllGuids.GetValueOrDefault(uniqueId) == this) AllGuids.Remove(uniqueId);
    }
}
