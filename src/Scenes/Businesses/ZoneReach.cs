namespace Quenvar.SceneBuilders;

/// <summary>
/// Lets zones notice whoever stands just before them, too: seen from the camera he covers the zone and seems to stand on it. Called once
/// everything in the scene stands.
/// </summary>
static class ZoneReach
{
    /// <summary>How far a zone reaches beyond its edge, where there is room.</summary>
    const float MaxExtraReach = 0.4f;

    /// <summary>Distance from where people stand to what they touch, with the body and with both hands.</summary>
    const float BodyReach = 0.3f, ArmReach = 0.55f;

    /// <summary>Units that two places may share at a corner without being in each other's way.</summary>
    const float MaxSharedWidth = 0.75f;

    public static void Extend(SceneObject root)
    {
        var triggers = root.FindAllInChildren<BoxCollider>(includesInactive: true)
            .FindAll(static box => box.IsTrigger && (IsZone(box) || IsStorage(box)));
        foreach (var name in root.FindAllInChildren<ZoneName>(includesInactive: true))
        {
            var zone = name.FindInParents<BoxCollider>();
            if (!zone || !IsZone(zone)) continue;
            if (zone.FindInParents<RewardOfferManager>())
                zone.Object.Add<RoamingZoneReach>(it =>
                {
                    it.zone = zone;
                    it.triggers = triggers;
                });
            else Extend(zone, triggers);
        }
    }

    public static void Extend(BoxCollider zone, List<BoxCollider> triggers)
    {
        float extraReach = MeasureRoomBefore(zone.Bounds, triggers);
        var growth = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(zone.Rotation)) * extraReach / zone.Object.Scale;
        zone.Centre += growth / 2;
        zone.Size += Vector3.Abs(growth);
    }

    /// <summary>How far the zone can reach: nobody who uses the next place towards the camera shall be on this zone as well.</summary>
    static float MeasureRoomBefore(in Box zone, List<BoxCollider> triggers)
    {
        float room = MaxExtraReach;
        foreach (var trigger in triggers)
        {
            var other = trigger.Bounds;
            if (other.Max.Z > zone.Min.Z) continue;
            float reach = BodyReach + (IsZone(trigger) ? BodyReach : ArmReach);
            float shared = MathF.Min(zone.Max.X, other.Max.X) - MathF.Max(zone.Min.X, other.Min.X) + reach;
            if (shared > MaxSharedWidth) room = MathF.Min(room, zone.Min.Z - other.Max.Z - reach);
        }
        return MathF.Max(room, 0);
    }

    static bool IsZone(BoxCollider box) => box.Find<Zone>();

    static bool IsStorage(BoxCollider box) => box.FindInParents<Storage>();
}
