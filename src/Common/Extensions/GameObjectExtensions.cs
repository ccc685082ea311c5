using System.Diagnostics.CodeAnalysis;

namespace PlovikStudio.Utilities.Extensions;

/// <summary>Looks components up with something to do when they are there, or missing, and raises events that may not be wired.</summary>
public static class GameObjectExtensions
{
    public static void Trigger(this SceneObject sceneObject, WiredEvent? wired)
    {
        if (wired is null) Log.Warning($"{sceneObject.Name} raised a missing event");
        else wired.Raise();
    }

    public static void Trigger<T>(this SceneObject sceneObject, WiredEvent<T>? wired, T payload)
    {
        if (wired is null) Log.Warning($"{sceneObject.Name} raised a missing event with {typeof(T).FullName} {payload}");
        else wired.Raise(payload);
    }

    public static T? GetComponent<T>(this SceneObject sceneObject, Action<T> onSuccess, Action? onFailure = null) where T : class
    {
        var found = sceneObject.Find<T>();
        if (found is not null) onSuccess(found);
        else onFailure?.Invoke();
        return found;
    }

    /// <summary>The object's component of this type. Logs an error when there is none.</summary>
    public static T? GetComponentRequired<T>(this SceneObject sceneObject, Action<T>? onSuccess = null) where T : class =>
        sceneObject.GetComponent<T>(found => onSuccess?.Invoke(found), () => Log.Error($"Could not find {typeof(T).FullName} on {sceneObject.Name}"));

    /// <summary>The nearest component of this type on an ancestor; the object itself doesn't count.</summary>
    public static T? GetComponentInParentTillTop<T>(this SceneObject sceneObject) where T : class =>
        sceneObject.Parent ? sceneObject.Parent.FindInParents<T>() : null;

    public static bool TryGetComponentInChildren<T>(this SceneObject sceneObject, [NotNullWhen(true)] out T? component) where T : class
    {
        component = sceneObject.FindInChildren<T>();
        return component is not null;
    }

    public static bool TryGetComponentInParent<T>(this SceneObject sceneObject, [NotNullWhen(true)] out T? component) where T : class
    {
        component = sceneObject.FindInParents<T>();
        return component is not null;
    }

    /// <summary>The nearest component of this type on the object or an ancestor.</summary>
    public static bool TryGetComponentInParents<T>(this SceneObject sceneObject, [NotNullWhen(true)] out T? component) where T : class =>
        sceneObject.TryGetComponentInParent(out component);
}
