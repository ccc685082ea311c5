namespace Quenvar.Engine;

/// <summary>Fills a new scene in slices and says after each how far it is, 0 to 1.</summary>
public delegate IEnumerable<float> SceneBuilder(LoadedScene scene);

/// <summary>Told once a frame how far a load is, and once more, with true, when the scene runs.</summary>
public delegate void LoadProgressed(float progress, bool isDone);

/// <summary>
/// All loaded scenes: creating, finding and destroying what is in them. They are built by code, one slice a frame, and come to life all at once.
/// </summary>
public static class Scenes
{
    /// <summary>Callers hear that a load is half-way before its scene comes to life, which takes long: loading bars are full by then.</summary>
    const float HalfWayShare = 0.5f;

    static readonly List<LoadedScene> Loaded = [];
    static readonly List<(EngineObject Object, double Time)> Doomed = [];
    static readonly List<SceneLoad> Loads = [];
    static readonly List<(LoadedScene Scene, Action? Done)> Unloads = [];

    /// <summary>The scene whose objects outlive every load.</summary>
    static LoadedScene s_lastingScene = new("Lasting", isActive: true);

    static LoadedScene? s_sceneBeingBuilt;

    static Scenes()
    {
        Loaded.Add(s_lastingScene);
        Statics.OnReset(Reset);
    }

    /// <summary>Raised before a scene's objects go.</summary>
    public static event Action<LoadedScene>? OnUnloading;

    /// <summary>Raised when a scene's objects are gone.</summary>
    internal static event Action<LoadedScene>? OnUnloaded;

    /// <summary>Raised when a scene has come to life, before the first-frame hooks of what is in it.</summary>
    internal static event Action<LoadedScene>? OnOpened;

    /// <summary>The scene that takes new objects without a parent: the one being built, else the newest.</summary>
    public static LoadedScene Current => s_sceneBeingBuilt ?? Loaded[^1];

    /// <summary>Whether any scene is loaded beside the one that outlives loads.</summary>
    public static bool IsAnyLoaded => Loaded.Count > 1;

    /// <summary>Makes a new object. It is inactive while the builder runs, so all fields are set before the first hook.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null, Action<SceneObject>? build = null)
    {
        var made = CreateInactive(name, parent, build);
        made.Active = true;
        return made;
    }

    /// <summary>Makes a new object and gives the component that its builder adds. The object is inactive while the builder runs.</summary>
    public static T Create<T>(string name, SceneObject? parent, Func<SceneObject, T> build) where T : Component
    {
        T? added = null;
        Create(name, parent, made => { added = build(made); });
        return added!;
    }

    /// <summary>Makes a new object that stays switched off until somebody activates it.</summary>
    public static SceneObject CreateInactive(string name, SceneObject? parent = null, Action<SceneObject>? build = null)
    {
        var made = new SceneObject(name, Current, parent ? parent : null, isActive: false);
        build?.Invoke(made);
        return made;
    }

    /// <summary>Makes a new object that stays switched off until somebody activates it, and gives the component that its builder adds.</summary>
    public static T CreateInactive<T>(string name, SceneObject? parent, Func<SceneObject, T> build) where T : Component
    {
        T? added = null;
        CreateInactive(name, parent, made => { added = build(made); });
        return added!;
    }

    /// <summary>
    /// Takes an object off its parent and keeps it when scenes are replaced. For managers only: elsewhere it would meet its successor.
    /// </summary>
    public static void SurviveLoads(SceneObject survivor) => survivor.MoveToScene(s_lastingScene);

    public static T? FindFirst<T>(bool includesInactive = false) where T : class
    {
        foreach (var scene in Loaded)
            for (int i = 0; i < scene.Roots.Count; i++)
                if (scene.Roots[i].FindInChildren<T>(includesInactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includesInactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var scene in Loaded)
            for (int i = 0; i < scene.Roots.Count; i++) scene.Roots[i].FindAllInChildren(all, includesInactive);
        return all;
    }

    /// <summary>Finds an active object by its name.</summary>
    public static SceneObject? FindByName(string name) => FindWhere(name, static (sceneObject, name) => sceneObject.Name == name);

    /// <summary>Finds an active object by its tag.</summary>
    public static SceneObject? FindByTag(string tag) => FindWhere(tag, static (sceneObject, tag) => sceneObject.Tag == tag);

    /// <summary>Destroys an object or a single component at the end of the frame, or of the frame in which the game time has passed.</summary>
    public static void Destroy(EngineObject? target, float delay = 0)
    {
        if (target) Doomed.Add((target, Clock.GameTime + delay));
    }

    /// <summary>Destroys an object or a single component at once.</summary>
    public static void DestroyNow(EngineObject? target)
    {
        if (target is SceneObject whole) Lifecycle.Destroy(whole);
        else if (target is Component component) Lifecycle.Destroy(component);
    }

    /// <summary>Replaces every loaded scene; only what survives loads stays.</summary>
    public static LoadedScene LoadInstead(string name, SceneBuilder build, LoadProgressed? report = null) =>
        Load(name, build, report, replacesAll: true);

    /// <summary>Adds a scene to those that are loaded.</summary>
    public static LoadedScene LoadBeside(string name, SceneBuilder build, LoadProgressed? report = null) =>
        Load(name, build, report, replacesAll: false);

    /// <summary>Destroys every object of a scene on the next frame.</summary>
    public static void Unload(LoadedScene scene, Action? whenDone = null) => Unloads.Add((scene, whenDone));

    public static LoadedScene? FindScene(string name) => Loaded.Find(scene => scene.Name == name && scene.Active);

    internal static void Install()
    {
        FrameLoop.AddWork(FramePhase.Loads, AdvanceLoads);
        FrameLoop.AddWork(FramePhase.LoadReports, ReportLoads);
    }

    internal static void DestroyDoomed()
    {
        int keptCount = 0;
        for (int i = 0; i < Doomed.Count; i++) // grows when hooks doom more
        {
            if (Doomed[i].Time > Clock.GameTime + Clock.ToleranceSeconds) Doomed[keptCount++] = Doomed[i];
            else DestroyNow(Doomed[i].Object);
        }
        Doomed.RemoveRange(keptCount, Doomed.Count - keptCount);
    }

    /// <summary>Destroys all scenes at the end of the program, the newest first.</summary>
    internal static void DestroyEverything()
    {
        for (int i = Loaded.Count - 1; i >= 0; i--) DestroyAll(Loaded[i]);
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

        SceneObject? Search(SceneObject sceneObject)
        {
            if (!sceneObject.IsActiveInScene) return null;
            if (fits(sceneObject, text)) return sceneObject;
            for (int i = 0; i < sceneObject.ChildCount; i++)
            {
                var found = Search(sceneObject.Child(i));
                if (found) return found;
            }
            return null;
        }
    }

    static void Reset()
    {
        DestroyEverything();
        Loaded.Clear();
        Doomed.Clear();
        Loads.Clear();
        Unloads.Clear();
        s_sceneBeingBuilt = null;
        Loaded.Add(s_lastingScene = new("Lasting", isActive: true));
    }

    static LoadedScene Load(string name, SceneBuilder build, LoadProgressed? report, bool replacesAll)
    {
        var scene = new LoadedScene(name, isActive: false);
        Loads.Add(new(scene, build, report, replacesAll));
        return scene;
    }

    static void AdvanceLoads()
    {
        for (int i = Unloads.Count - 1; i >= 0; i--) DestroyAll(Unloads[i].Scene);
        foreach (var load in Loads.ToArray())
        {
            if (load.IsNew) continue;
            if (!load.IsBuilt)
            {
                Build(load);
                if (!load.IsBuilt || load.Progress < HalfWayShare) continue;
            }
            Open(load);
        }
    }

    /// <summary>Runs one slice of a scene's builder. One that fails leaves what it has built so far.</summary>
    static void Build(SceneLoad load)
    {
        s_sceneBeingBuilt = load.Scene;
        try
        {
            load.Steps ??= load.Builder(load.Scene).GetEnumerator();
            load.IsBuilt = !load.Steps.MoveNext();
            if (!load.IsBuilt) load.Progress = load.Steps.Current;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Building the scene {load.Scene}");
            load.IsBuilt = true;
        }
        if (load.IsBuilt) load.Scene.FinishBuilding();
        s_sceneBeingBuilt = null;
    }

    /// <summary>Brings a built scene to life, in place of all others if that was asked for.</summary>
    static void Open(SceneLoad load)
    {
        if (load.ReplacesAll)
            foreach (var other in Loaded.ToArray())
                if (other != s_lastingScene) DestroyAll(other);
        load.Scene.Active = true;
        Loaded.Add(load.Scene);
        Lifecycle.Activate(load.Scene.Roots);
        OnOpened.Raise(load.Scene);
        load.IsDone = true;
    }

    /// <summary>
    /// Tells callers how far their loads are: after the first-frame hooks of a new scene and before its first frame.
    /// A caller who is gone by now is told all the same.
    /// </summary>
    static void ReportLoads()
    {
        foreach (var unload in Unloads.ToArray())
        {
            if (!unload.Scene.IsUnloaded) continue; // asked for since the loads ran: its turn comes next frame
            Unloads.Remove(unload);
            try { unload.Done?.Invoke(); }
            catch (Exception failure) { Log.Exception(failure, "After unloading a scene"); }
        }
        foreach (var load in Loads.ToArray())
        {
            if (load.IsNew) continue;
            if (load.IsDone) Loads.Remove(load);
            else if (load.IsBuilt) load.Progress = MathF.Max(load.Progress, HalfWayShare);
            try { load.Report?.Invoke(load.IsDone ? 1 : load.Progress, load.IsDone); }
            catch (Exception failure) { Log.Exception(failure, $"Reporting the load of {load.Scene}"); }
        }
    }

    /// <summary>Destroys what is in a scene, the newest first: whoever relies on others was made after them and has them until he goes.</summary>
    static void DestroyAll(LoadedScene scene)
    {
        if (scene.IsUnloaded) return;
        OnUnloading.Raise(scene);
        var roots = scene.Roots;
        // Hooks may destroy others on the way.
        for (int i = roots.Count - 1; i >= 0; i = Math.Min(i, roots.Count) - 1) DestroyNow(roots[i]);
        scene.IsUnloaded = scene != s_lastingScene;
        Loaded.Remove(scene);
        OnUnloaded.Raise(scene);
    }

    sealed class SceneLoad(LoadedScene scene, SceneBuilder builder, LoadProgressed? report, bool replacesAll)
    {
        public readonly LoadedScene Scene = scene;
        public readonly SceneBuilder Builder = builder;
        public readonly LoadProgressed? Report = report;
        public readonly bool ReplacesAll = replacesAll;
        public IEnumerator<float>? Steps;
        public float Progress;
        public bool IsBuilt, IsDone;

        readonly int _requestFrame = Clock.Frame;

        /// <summary>Whether the load was asked for in this frame, by a press or another load: it begins with the next one.</summary>
        public bool IsNew => _requestFrame == Clock.Frame;
    }
}
