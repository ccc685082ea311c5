namespace PlovikStudio.Utilities.Extensions;

/// <summary>What the pointer would hit.</summary>
public static class UIExtensions
{
    public static bool IsPointerOverUIObject() => Ui.IsPointerOver();

    /// <summary>False only where something else is in front of the object.</summary>
    public static bool IsPointerOverObject(this SceneObject place)
    {
        var hits = Ui.HitsAtPointer();
        return hits.Length == 0 || hits[0] == place;
    }
}
