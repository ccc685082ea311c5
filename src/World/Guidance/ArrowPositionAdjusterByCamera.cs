namespace _Game.Scripts;

/// <summary>Moves an arrow aside while something hides its place from the camera. Looks after all movement of every frame.</summary>
public sealed class ArrowPositionAdjusterByCamera : Component
{
    const float MoveSeconds = 0.25f;

    /// <summary>Layers of what can be in the way.</summary>
    public int obstructionMask;

    /// <summary>Never in the way.</summary>
    public Collider? obstacleCollider;

    /// <summary>The arrow.</summary>
    public SceneObject target = null!;

    /// <summary>Where the arrow goes, seen from its parent.</summary>
    public Vector3 visibleVec = new(0, 2.5f, 0), inVisibleVec = new(0, 2.5f, -2);

    /// <summary>The camera sees the place.</summary>
    public bool isVisible = true;

    /// <summary>Where the last move went.</summary>
    bool _isAtVisible = true;

    bool _changeLock;
    RayCaster _sight = null!;

    protected override void OnStart()
    {
        target.LocalPosition = visibleVec;
        _sight = Object.Add<RayCaster>(it =>
        {
            it.startTransform = CameraHandler.Current.mainCamera.Object;
            it.endTransform = Object;
            it.layerMask = obstructionMask;
        });
    }

    /// <summary>Time that is left of a lock ends with the routine that would lift it.</summary>
    protected override void OnEnable() => _changeLock = false;

    protected override void OnLateFrame()
    {
        isVisible = !_sight.CastLine() || _sight.Seen == obstacleCollider;
        if (isVisible == _isAtVisible || _changeLock) return;
        _isAtVisible = isVisible;
        _changeLock = true;
        target.LocalMoveTo(isVisible ? visibleVec : inVisibleVec, MoveSeconds).Ease(Ease.OutBack);
        CoroutineExecuter.InvokeDelayed(this, MoveSeconds, () => _changeLock = false);
    }
}
