namespace _Game.Scripts;

/// <summary>One page of a strip: where the strip stands to show the page, and the dot that tells which one it is.</summary>
public sealed record SnapContainer(float point, SceneObject dot, int index);

/// <summary>
/// A strip that is wider than its window and moves in pages: by hand, after which it glides to the nearest page, or by arrows. Sits on the window;
/// pointers that are dragged over the strip's contents come here.
/// </summary>
public sealed class ScrollSnapper : Component, IPointerFollower
{
    const float LockSeconds = 0.5f, ArrivalDistance = 2;

    public SnapContainer[] snapContainers = [];

    /// <summary>The strip with all pages.</summary>
    public UiRect container = null!;

    public float lerpSpeed = 7.5f;

    /// <summary>Units by which another page counts as nearer than the present one, so that a short drag is enough to turn it.</summary>
    public float changeOffset = 550;

    public SceneObject leftArrow = null!, rightArrow = null!;

    int _currentPage;
    float _handX;
    bool _hasTarget, _isLocked;

    bool IPointerFollower.TakesOverAtOnce => false;

    float X
    {
        get => container.Object.LocalPosition.X;
        set => container.Object.LocalPosition = container.Object.LocalPosition with { X = value };
    }

    public void GoRightTab() => Turn(_currentPage + 1);

    public void GoLeftTab() => Turn(_currentPage - 1);

    /// <summary>Glides to the page that is nearest to where the strip was let go.</summary>
    public void SelectTarget()
    {
        int nearest = _currentPage;
        float best = float.MaxValue;
        foreach (var page in snapContainers)
        {
            float distance = MathF.Abs(X - page.point);
            if (page.index == _currentPage) distance += changeOffset;
            if (distance >= best) continue;
            best = distance;
            nearest = page.index;
        }
        Show(nearest);
    }

    void IPointerFollower.OnDragStart(Vector2 pixels)
    {
        _hasTarget = false;
        _handX = container.Object.Parent!.Find<UiRect>()!.FromScreen(pixels).X;
    }

    void IPointerFollower.OnDrag(Vector2 pixels)
    {
        if (_isLocked) return;
        float hand = container.Object.Parent!.Find<UiRect>()!.FromScreen(pixels).X;
        X = Math.Clamp(X + hand - _handX, snapContainers[^1].point, snapContainers[0].point);
        _handX = hand;
    }

    void IPointerFollower.OnDragEnd()
    {
        if (!_isLocked) SelectTarget();
    }

    protected override void OnEnable()
    {
        _isLocked = false;
        Show(0);
        _hasTarget = false;
        X = snapContainers[0].point;
    }

    protected override void OnFrame()
    {
        if (!_hasTarget) return;
        float rest = snapContainers[_currentPage].point - X;
        X += rest * Math.Clamp(lerpSpeed * Clock.Delta, 0, 1);
        _hasTarget = MathF.Abs(snapContainers[_currentPage].point - X) >= ArrivalDistance;
    }

    void Turn(int page)
    {
        if (_isLocked || page < 0 || page >= snapContainers.Length) return;
        _isLocked = true;
        CoroutineExecuter.InvokeDelayedInGame(this, LockSeconds, () => _isLocked = false);
        Show(page);
    }

    void Show(int page)
    {
        _currentPage = page;
        _hasTarget = true;
        foreach (var other in snapContainers) other.dot.Active = other.index == page;
        leftArrow.Active = page > 0;
        rightArrow.Active = page < snapContainers.Length - 1;
    }
}
