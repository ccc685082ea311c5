namespace _Game.Scripts;

/// <summary>Moves an arrow aside while something hides its place from the camera. Looks after all movement of every frame.</summary>
public sealed class ArrowPositionAdjusterByCamera : Component
{
    const float MoveSeconds = 0.25f;

    public CameraHandler cameras = null!;

    /// <summary>Layers of what can hide the arrow from the camera.</summary>
    public int obstructionMask;

    /// <summary>A collider that never counts as hiding the arrow.</summary>
    public Collider? obstacleCollider;

    /// <summary>The arrow that is moved aside.</summary>
    public SceneObject target = null!;

    /// <summary>Where the arrow stands while the camera sees its place and while it doesn't, seen from its parent.</summary>
    public Vector3 visibleVec = new(0, 2.5f, 0), inVisibleVec = new(0, 2.5f, -2);

    /// <summary>The camera sees the arrow's place.</summary>
    public bool isVisible = true;

    /// <summary>Whether the last move brought the arrow to <see cref="visibleVec"/>.</summary>
    bool _isAtVisible = true;

    bool _isMoving;
    RayCaster _sight = null!;

    /// <summary>Lifts a lock that is left from before, as the routine that would have lifted it ended when this was switched off.</summary>
    protected override void OnEnable() => _isMoving = false;

    protected override void OnStart()
    {
        target.LocalPosition = visibleVec;
        _sight = Object.Add<RayCaster>(it =>
        {
            it.startTransform = cameras.mainCamera.Object;
            it.endTransform = Object;
            it.layerMask = obstructionMask;
        });
    }

    protected override void OnLateFrame()
    {
        isVisible = !_sight.CastLine() || _sight.Seen == obstacleCollider;
        if (isVisible == _isAtVisible || _isMoving) return;
        _isAtVisible = isVisible;
        _isMoving = true;
        target.LocalMoveTo(isVisible ? visibleVec : inVisibleVec, MoveSeconds).Ease(Ease.OutBack);
        CoroutineExecuter.InvokeDelayed(this, MoveSeconds, () => _isMoving = false);
    }
}
