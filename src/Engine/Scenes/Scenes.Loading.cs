namespace Quenvar.Engine;

/// <summary>Fills a new scene in slices and says after each how far it is, 0 to 1.</summary>
public delegate IEnumerable<float> SceneBuilder(SceneRoot scene);

/// <summary>Told once a frame how far a load is, and once more, with true, when the scene runs.</summary>
public delegate void LoadReport(float progress, bool done);

/// <summary>Loading and unloading. Scenes are built by code, one slice a frame, and come to life all at once.</summary>
public static partial class Scenes
{
    const float HalfWay = 0.5f;

    static readonly List<SceneLoad> Loads = [];
    static readonly List<(SceneRoot Scene, Action? Done)> Unloads = [];

    /// <summary>Replaces every loaded scene; only what survives loads stays.</summary>
    public static SceneRoot LoadInstead(string name, SceneBuilder build, LoadReport? report = null) => Load(name, build, report, true);

    /// <summary>Adds a scene to those that are loaded.</summary>
    public static SceneRoot LoadBeside(string name, SceneBuilder build, LoadReport? report = null) => Load(name, build, report, false);

    /// <summary>Destroys every object of a scene on the next frame.</summary>
    public static void Unload(SceneRoot scene, Action? done = null) => Unloads.Add((scene, done));

    public static SceneRoot? FindScene(string name) => Loaded.Find(scene => scene.Name == name && scene.Active);

    static SceneRoot Load(string name, SceneBuilder build, LoadReport? report, bool replacesAll)
    {
        var scene = new SceneRoot(name, active: false);
        Loads.Add(new(scene, build, report, replacesAll));
        return scene;
    }

    internal static void Install()
    {
        FrameLoop.On(FramePhase.Loads, AdvanceLoads);
        FrameLoop.On(FramePhase.LoadReports, ReportLoads);
    }

    static void AdvanceLoads()
    {
        for (int i = Unloads.Count - 1; i >= 0; i--) DestroyAll(Unloads[i].Scene);
        foreach (var load in Loads.ToArray())
        {
            if (load.IsNew) continue;
            if (!load.Built)
            {
                Build(load);
                if (!load.Built || load.Progress < HalfWay) continue;
            }
            if (load.ReplacesAll)
                foreach (var other in Loaded.ToArray())
                    if (other != s_lasting) DestroyAll(other);
            load.Scene.Active = true;
            Loaded.Add(load.Scene);
            Lifecycle.Activate(load.Scene.Roots);
            load.Done = true;
        }
    }

    /// <summary>One slice; a builder that fails leaves what it has built so far.</summary>
    static void Build(SceneLoad load)
    {
        s_building = load.Scene;
        try
        {
            load.Steps ??= load.Builder(load.Scene).GetEnumerator();
            load.Built = !load.Steps.MoveNext();
            if (!load.Built) load.Progress = load.Steps.Current;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Building the scene {load.Scene}");
            load.Built = true;
        }
        s_building = null;
    }

    /// <summary>
    /// After the first-frame hooks of the new scene and before its first frame. The caller may be gone by now; it is told all the same.
    /// </summary>
    static void ReportLoads()
    {
        foreach (var unload in Unloads.ToArray())
        {
            if (!unload.Scene.Gone) continue; // asked for since the loads ran: its turn comes next frame
            Unloads.Remove(unload);
            try { unload.Done?.Invoke(); }
            catch (Exception failure) { Log.Exception(failure, "After unloading a scene"); }
        }
        foreach (var load in Loads.ToArray())
        {
            if (load.IsNew) continue;
            if (load.Done) Loads.Remove(load);
            else if (load.Built) load.Progress = MathF.Max(load.Progress, HalfWay);
            try { load.Report?.Invoke(load.Done ? 1 : load.Progress, load.Done); }
            catch (Exception failure) { Log.Exception(failure, $"Reporting the load of {load.Scene}"); }
        }
    }

    static void DestroyAll(SceneRoot scene)
    {
        if (scene.Gone) return;
        OnUnloading.Raise(scene);
        foreach (var root in scene.Objects) DestroyNow(root);
        scene.Gone = scene != s_lasting;
        Loaded.Remove(scene);
    }

    sealed class SceneLoad(SceneRoot scene, SceneBuilder builder, LoadReport? report, bool replacesAll)
    {
        public readonly SceneRoot Scene = scene;
        public readonly SceneBuilder Builder = builder;
        public readonly LoadReport? Report = report;
        public readonly bool ReplacesAll = replacesAll;
        public IEnumerator<float>? Steps;
        public float Progress;
        public bool Built, Done;

        readonly int _requestedIn = Clock.Frame;

        /// <summary>Asked for in this frame, by a press or another load: it begins with the next one.</summary>
        public bool IsNew => _requestedIn == Clock.Frame;
    }
}
