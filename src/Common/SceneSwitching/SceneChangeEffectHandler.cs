namespace _Game.Scripts;

/// <summary>
/// Chooses what covers the screen during a scene change. Owned by the scene manager. An effect that fails is skipped: the change goes on.
/// </summary>
public sealed class SceneChangeEffectHandler
{
    public UIDoorHandler doorHandler = null!;

    /// <summary>The garage doors, which close on some ways instead of the usual ones.</summary>
    public GarageDoorHandler fadeHandler = null!;

    /// <summary>What covers the screen on the way from the second scene to the first, if not the usual doors.</summary>
    public Func<SceneType, SceneType, ISceneChangeEffect?> findEffect = static (_, _) => null;

    ISceneChangeEffect _sceneChangeEffect = null!;

    static SceneChangeEffectHandler() => Statics.OnReset(() => OnDoorsMoving = null);

    /// <summary>Raised when doors begin to open (true) or to close (false).</summary>
    public static event Action<bool>? OnDoorsMoving;

    /// <summary>Whether doors can be seen. They lie over everything, take all clicks, and need game time to go away.</summary>
    public bool AreDoorsInTheWay => doorHandler.parent.Object.Active || fadeHandler.parent.Object.Active;

    public void Resolve() => _sceneChangeEffect = doorHandler;

    /// <summary>Only closes the doors on the way to this scene. Always calls back, also if that fails.</summary>
    public void ChangeScene(SceneType sceneType, Action onComplete)
    {
        try
        {
            ChooseDoors(sceneType);
            OnDoorsMoving.Raise(false);
            _sceneChangeEffect.CloseDoors(onComplete);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Closing the doors");
            onComplete();
        }
    }

    /// <summary>Opens the doors of the first scene, which nobody saw closing.</summary>
    public void OpenFirstDoors(SceneType sceneType)
    {
        try { ChooseDoors(sceneType); }
        catch (Exception failure) { Log.Exception(failure, "Choosing the first doors"); }
        OpenDoors();
    }

    /// <summary>Opens the doors that closed last.</summary>
    public void OpenDoors(Action? onComplete = null)
    {
        OnDoorsMoving.Raise(true);
        try { _sceneChangeEffect.OpenDoors(onComplete); }
        catch (Exception failure) { Log.Exception(failure, "Opening the doors"); }
    }

    void ChooseDoors(SceneType sceneType)
    {
        var current = PersistManager.Instance.currentScene;
        var special = findEffect(sceneType, current);
        _sceneChangeEffect = special.IsAlive() ? special : doorHandler;
        _sceneChangeEffect.SetScene(sceneType, current);
    }
}
