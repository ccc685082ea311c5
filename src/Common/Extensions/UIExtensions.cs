namespace PlovikStudio.Utilities.Extensions;

/// <summary>Tells what the pointer would hit.</summary>
public static class UIExtensions
{
    public static bool IsPointerOverUIObject() => Ui.IsPointerOver();

    /// <summary>Whether the pointer could hit the object: false only where something else is in front of it.</summary>
    public static bool IsPointerOverObject(this SceneObject sceneObject)
    {
        var hits = Ui.FindHitsAtPointer();
        return hits.Length == 0 || hits[0] == sceneObject;
    }
}
