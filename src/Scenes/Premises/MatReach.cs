namespace Quenvar.Places;

/// <summary>
/// Lets mats notice whoever stands just before them, too: seen from the camera he covers the mat and seems to stand on it. Called once all of a
/// business stands.
/// </summary>
static class MatReach
{
    /// <summary>How far a mat reaches beyond its edge, where there is room.</summary>
    const float Step = 0.4f;

    /// <summary>Distance from where people stand to what they touch, with the body and with both hands.</summary>
    const float Body = 0.3f, Arm = 0.55f;

    /// <summary>Units that two places may share at a corner without being in each other's way.</summary>
    const float Corner = 0.75f;

    public static void Extend(SceneObject business)
    {
        var places = business.FindAllInChildren<BoxCollider>(inactive: true).FindAll(static box => box.IsTrigger && (IsZone(box) || IsStorage(box)));
        foreach (var name in business.FindAllInChildren<MatName>(inactive: true))
        {
            var mat = name.FindInParents<BoxCollider>();
            if (!mat || !IsZone(mat)) continue;
            if (mat.FindInParents<RewardOfferManager>())
                mat.Object.Add<RoamingMat>(it =>
                {
                    it.mat = mat;
                    it.places = places;
                });
            else Extend(mat, places);
        }
    }

    public static void Extend(BoxCollider mat, List<BoxCollider> places)
    {
        float step = RoomBefore(mat.Bounds, places);
        var way = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(mat.Rotation)) * step / mat.Object.Scale;
        mat.Center += way / 2;
        mat.Size += Vector3.Abs(way);
    }

    /// <summary>How far the mat can reach: nobody who uses the next place towards the camera shall be on this mat as well.</summary>
    static float RoomBefore(in Box mat, List<BoxCollider> places)
    {
        float room = Step;
        foreach (var place in places)
        {
            var other = place.Bounds;
            if (other.Max.Z > mat.Min.Z) continue;
            float reach = Body + (IsZone(place) ? Body : Arm);
            float shared = MathF.Min(mat.Max.X, other.Max.X) - MathF.Max(mat.Min.X, other.Min.X) + reach;
            if (shared > Corner) room = MathF.Min(room, mat.Min.Z - other.Max.Z - reach);
        }
        return MathF.Max(room, 0);
    }

    static bool IsZone(BoxCollider box) => box.Find<Zone>() is var zone && zone;

    static bool IsStorage(BoxCollider box) => box.FindInParents<Storage>() is var storage && storage;
}

/// <summary>Sets the reach of an offer's mat, which comes to another place each time: what is there then decides how far it reaches.</summary>
sealed class RoamingMat : Component
{
    public BoxCollider mat = null!;
    public List<BoxCollider> places = [];

    Vector3 _center, _size;

    protected override void OnCreate() => (_center, _size) = (mat.Center, mat.Size);

    protected override void OnEnable()
    {
        (mat.Center, mat.Size) = (_center, _size);
        MatReach.Extend(mat, places.FindAll(static place => place.IsOn));
    }
}
