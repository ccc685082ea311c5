namespace Quenvar.Engine;

/// <summary>All loaded scenes: creating, finding and destroying what is in them.</summary>
public static partial class Scenes
{
    static readonly List<SceneRoot> Loaded = [];
    static readonly List<(EngineObject Object, double Time)> Doomed = [];

    /// <summary>Its objects outlive every load.</summary>
    static SceneRoot s_lasting = new("Lasting", true);

    static SceneRoot? s_building;

    static Scenes()
    {
        Loaded.Add(s_lasting);
        Statics.OnReset(Reset);
    }

    /// <summary>Raised before a scene's objects go.</summary>
    public static event Action<SceneRoot>? OnUnloading;

    /// <summary>The scene that takes new objects without a parent: the one being built, else the newest.</summary>
    public static SceneRoot Current => s_building ?? Loaded[^1];

    /// <summary>Whether there is anything but survivors.</summary>
    public static bool IsAnyLoaded => Loaded.Count > 1;

    /// <summary>Makes a new object. It is inactive while the builder runs, so all fields are set before the first hook.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null, Action<SceneObject>? build = null)
    {
        var made = CreateInactive(name, parent, build);
        made.Active = true;
        return made;
    }

    /// <summary>Like Create, but the object stays switched off until somebody activates it.</summary>
    public static SceneObject CreateInactive(string name, SceneObject? parent = null, Action<SceneObject>? build = null)
    {
        var made = new SceneObject(name, Current, parent ? parent : null, active: false);
        build?.Invoke(made);
        return made;
    }

    /// <summary>
    /// Takes an object off its parent and keeps it when scenes are replaced. For managers only: elsewhere it would meet its successor.
    /// </summary>
    public static void SurviveLoads(SceneObject survivor) => survivor.MoveToScene(s_lasting);

    public static T? FindFirst<T>(bool inactive = false) where T : class
    {
        foreach (var scene in Loaded)
            for (int i = 0; i < scene.Roots.Count; i++)
                if (scene.Roots[i].FindInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var scene in Loaded)
            for (int i = 0; i < scene.Roots.Count; i++) scene.Roots[i].FindAllInChildren(all, inactive);
        return all;
    }

    /// <summary>Active objects only.</summary>
    public static SceneObject? FindByName(string name) => FindWhere(name, static (place, name) => place.Name == name);

    /// <summary>Active objects only.</summary>
    public static SceneObject? FindByTag(string tag) => FindWhere(tag, static (place, tag) => place.Tag == tag);

    /// <summary>Destroys an object or a single component at the end of the frame, or of the frame in which the game time has passed.</summary>
    public static void Destroy(EngineObject? what, float delay = 0)
    {
        if (what) Doomed.Add((what, Clock.GameTime + delay));
    }

    /// <summary>Destroys at once.</summary>
    public static void DestroyNow(EngineObject? what)
    {
        if (what is SceneObject whole) Lifecycle.Destroy(whole);
        else if (what is Component component) Lifecycle.Destroy(component);
    }

    internal static void RunDestroys()
    {
        for (int i = 0, kept = 0; ; i++)
        {
            if (i == Doomed.Count)
            {
                Doomed.RemoveRange(kept, i - kept);
                return;
            }
            if (Doomed[i].Time > Clock.GameTime + Clock.Tolerance) Doomed[kept++] = Doomed[i];
            else DestroyNow(Doomed[i].Object);
        }
    }

    static SceneObject? FindWhere(string text, Func<SceneObject, string, bool> fits)
    {
        foreach (var scene in Loaded)
            for (int i = 0; i < scene.Roots.Count; i++)
            {
                var found = Search(scene.Roots[i]);
                if (found) return found;
            }
        return null;

        SceneObject? Search(SceneObject place)
        {
            if (!place.ActiveInScene) return null;
            if (fits(place, text)) return place;
            for (int i = 0; i < place.ChildCount; i++)
            {
                var found = Search(place.Child(i));
                if (found) return found;
            }
            return null;
        }
    }

    /// <summary>For the end of the program: the newest scene goes first.</summary>
    internal static void DestroyEverything()
    {
        for (int i = Loaded.Count - 1; i >= 0; i--) DestroyAll(Loaded[i]);
    }

    static void Reset()
    {
        DestroyEverything();
        Loaded.Clear();
        Doomed.Clear();
        Loads.Clear();
        Unloads.Clear();
        s_building = null;
        Loaded.Add(s_lasting = new("Lasting", true));
    }
}
