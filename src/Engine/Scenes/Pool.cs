namespace Quenvar.Engine;

/// <summary>
/// Lends out instances of templates and takes them back for their next use. Each scene has its own stock, which goes with it. Tweens and
/// fields are the business of the instance's components: OnEnable runs at every take, OnDisable at every return.
/// </summary>
public static class Pool
{
    static readonly Dictionary<(LoadedScene Scene, object Template), Stack<PooledInstance>> Stock = [];

    static Pool() => Statics.OnReset(Stock.Clear);

    internal static void Install() => Scenes.OnUnloaded += Forget;

    /// <summary>An active instance below the parent, in the pose that the template gave it.</summary>
    public static T Take<T>(Template<T> template, SceneObject? parent = null) where T : Component
    {
        var pooled = TakeInactive(template, parent);
        pooled.Object.Active = true;
        return (T)pooled.Main;
    }

    /// <summary>An active instance at a place in the world, whatever its hooks do with its pose meanwhile.</summary>
    public static T Take<T>(Template<T> template, Vector3 position, Quaternion rotation, SceneObject? parent = null) where T : Component
    {
        var pooled = TakeInactive(template, parent);
        var taken = pooled.Object;
        taken.Position = position;
        taken.Rotation = rotation;
        taken.Active = true;
        // A hook may already have given it back.
        if (taken && pooled.IsLent)
        {
            taken.Position = position;
            taken.Rotation = rotation;
        }
        return (T)pooled.Main;
    }

    /// <summary>Gives an instance back from wherever it hangs. One that no pool has lent, or whose scene is gone, is destroyed.</summary>
    public static void Return(Component? instance)
    {
        if (instance) Return(instance.Object);
    }

    /// <inheritdoc cref="Return(Component)"/>
    public static void Return(SceneObject? instance)
    {
        if (!instance) return;
        var pooled = instance.Find<PooledInstance>();
        if (pooled == null || pooled.Home.IsUnloaded)
        {
            Scenes.Destroy(instance);
            return;
        }
        if (!pooled.IsLent)
        {
            Log.WarningWithStack($"{instance} was given back to the pool twice");
            return;
        }
        pooled.IsLent = false;
        instance.Active = false;
        instance.MoveToScene(pooled.Home);
        StockOf(pooled.Home, pooled.Template).Push(pooled);
    }

    static PooledInstance TakeInactive<T>(Template<T> template, SceneObject? parent) where T : Component
    {
        if (!parent) parent = null;
        var home = parent == null ? Scenes.Current : parent.Scene;
        var stock = StockOf(home, template);
        while (stock.Count > 0)
        {
            var pooled = stock.Pop();
            if (!pooled) continue;
            pooled.IsLent = true;
            pooled.Object.SetParent(parent, keepWorldPose: false);
            pooled.Object.LocalPosition = pooled.Pose.Position;
            pooled.Object.LocalRotation = pooled.Pose.Rotation;
            pooled.Object.LocalScale = pooled.Pose.Scale;
            return pooled;
        }
        return Make(template, parent, home);
    }

    /// <summary>Makes a new instance. Apart from <see cref="TakeInactive"/>: what a lambda needs takes memory as soon as its method begins.</summary>
    static PooledInstance Make<T>(Template<T> template, SceneObject? parent, LoadedScene home) where T : Component
    {
        var made = template.CreateInactive(parent);
        var sceneObject = made.Object;
        return sceneObject.Add<PooledInstance>(pooled =>
        {
            pooled.Home = home;
            pooled.Template = template;
            pooled.Main = made;
            pooled.IsLent = true;
            pooled.Pose = new(sceneObject.LocalPosition, sceneObject.LocalRotation, sceneObject.LocalScale);
        });
    }

    static Stack<PooledInstance> StockOf(LoadedScene scene, object template)
    {
        if (!Stock.TryGetValue((scene, template), out var stock)) Stock[(scene, template)] = stock = new();
        return stock;
    }

    /// <summary>Drops the stock of a scene that is gone, with all that came back to it on its last frame.</summary>
    static void Forget(LoadedScene scene)
    {
        foreach (var key in Stock.Keys.Where(key => key.Scene == scene).ToList()) Stock.Remove(key);
    }
}

/// <summary>Sits on every pooled instance and remembers where it belongs. Owned by the pool; has no hooks.</summary>
sealed class PooledInstance : Component
{
    public LoadedScene Home = null!;
    public object Template = null!;
    public Component Main = null!;

    /// <summary>The pose that the template gave the instance.</summary>
    public Placement Pose;

    public bool IsLent;
}
