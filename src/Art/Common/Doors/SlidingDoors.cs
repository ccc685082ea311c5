namespace Quenvar.Art;

/// <summary>
/// Two panes of glass that make way for whoever comes near. Opens while somebody stands in the trigger on its own object, and moves
/// the panes in each frame until they rest.
/// </summary>
public sealed class SlidingDoors : Component
{
    const float SlideSeconds = 0.35f, LingerSeconds = 0.5f, Height = 1.25f;

    static readonly MeshData Post = Shape.Model(post => post.Paint(Palette.White).At(0, Height / 2 + 0.05f, 0).Box(0.2f, Height + 0.1f, 0.3f, 0.07f));

    SceneObject _left = null!, _right = null!;
    double _lastSeenTime = double.MinValue;
    float _width, _openShare;

    /// <summary>
    /// Puts posts and two panes at the object, along its x, with a trigger that reaches before and behind. Leave half the width free on
    /// either side for the panes.
    /// </summary>
    public static SlidingDoors Build(SceneObject host, float width, uint colour)
    {
        var pane = Shape.Model(door => door
            .Paint(Palette.Glass, 0.6f, transparency: 0.65f).At(0, Height / 2, 0).Box(width / 2 - 0.12f, Height - 0.2f, 0.05f, 0.02f)
            .Paint(colour).At(0, 0.1f, 0).Box(width / 2 - 0.06f, 0.16f, 0.09f, 0.03f) // sill
            .Paint(Palette.White).At(0, Height - 0.12f, 0).Box(width / 2 - 0.06f, 0.1f, 0.09f, 0.03f) // frame
            .At(width / 4 - 0.06f, Height / 2, 0).Box(0.07f, Height - 0.2f, 0.09f, 0.02f)
            .At(-width / 4 + 0.06f, Height / 2, 0).Box(0.07f, Height - 0.2f, 0.09f, 0.02f));
        foreach (int side in Sides.Both) host.Put(Post, side * (width / 2 + 0.08f));
        host.Add<BoxCollider>(trigger =>
        {
            trigger.Centre = new(0, 1, 0);
            trigger.Size = new(width, 2, 3);
            trigger.IsTrigger = true;
        });
        return host.Add<SlidingDoors>(doors =>
        {
            doors._width = width;
            doors._left = host.Put(pane, -width / 4, 0, 0.02f, name: "Left");
            doors._right = host.Put(pane, width / 4, 0, -0.02f, name: "Right");
        });
    }

    protected override void OnFrame()
    {
        float goal = Clock.GameTime - _lastSeenTime < LingerSeconds ? 1 : 0;
        _openShare = Numbers.MoveTowards(_openShare, goal, Clock.Delta / SlideSeconds);
        float shift = _width / 4 + Eases.At(Ease.InOutSine, _openShare) * (_width / 2 - 0.2f);
        _left.LocalPosition = _left.LocalPosition with { X = -shift };
        _right.LocalPosition = _right.LocalPosition with { X = shift };
        if (_openShare == 0 && goal == 0) Enabled = false;
    }

    protected override void OnTriggerEnter(Collider other) => OnTriggerStay(other);

    protected override void OnTriggerStay(Collider other)
    {
        _lastSeenTime = Clock.GameTime;
        Enabled = true;
    }
}
