namespace Quenvar.Engine;

/// <summary>A rectangle on the ground that moves, turns and scales with its object. Counts while it is on.</summary>
public abstract class GroundArea : Component
{
    int _poseVersion;
    GroundMap? _map;

    /// <summary>The area's middle in the object's own coordinates.</summary>
    public Vector3 Centre
    {
        get;
        set
        {
            field = value;
            _poseVersion = 0;
        }
    }

    /// <summary>Width along the object's x and depth along its z.</summary>
    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            _poseVersion = 0;
        }
    } = Vector2.One;

    internal GroundRectangle Ground { get; private set; }

    protected override void OnEnable()
    {
        _map = GroundMap.GetOrAdd(Object.Scene);
        _map.Add(this);
    }

    /// <summary>Leaves the map: an area that rests in a pool outlives the scene that it lay in, and must not keep it in memory.</summary>
    protected override void OnDisable()
    {
        _map?.Remove(this);
        _map = null;
    }

    /// <summary>Catches up with the object; false if the area still covers the same ground.</summary>
    internal bool Refresh()
    {
        int version = Object.PoseVersion;
        if (version == _poseVersion) return false;
        _poseVersion = version;
        Vector3 at = Object.ToWorld(Centre), right = Object.Right.Flat().Normalised(), scale = Object.Scale;
        var before = Ground;
        Ground = new(new(at.X, at.Z), new(right.X, right.Z), Vector2.Abs(Size * new Vector2(scale.X, scale.Z)) / 2, at.Y);
        // A car that is lifted, or set down again where it stands, closes no other ground.
        return Ground with { Height = before.Height } != before;
    }
}
