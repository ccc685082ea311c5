namespace Quenvar.SceneBuilders;

/// <summary>
/// Lets signs, and stands of machines, notice whoever is just before or beside them, too: seen from the camera he covers them and seems to stand on
/// them. Offers notice whoever is at what they offer as well. Called once everything in the scene stands.
/// </summary>
static class ZoneReach
{
    /// <summary>How far a place reaches beyond its edges, where there is room. To the front that is as far as a head covers its price.</summary>
    static readonly (Vector3 Side, float Reach)[] Sides =
        [(-Vector3.UnitZ, 1.4f), (Vector3.UnitZ, 0), (-Vector3.UnitX, 0.3f), (Vector3.UnitX, 0.3f)];

    /// <summary>Distance that a place keeps to the sides from where somebody works or comes in: he waits or looks around beside it.</summary>
    const float WaitingDistance = 1.5f;

    /// <summary>Ground that a price leaves free before it for whoever steps back from his work.</summary>
    const float StepBackDistance = 0.15f;

    const float Step = 0.1f;

    public static void Extend(List<FloorPlace> places)
    {
        foreach (var place in places)
        {
            if (!place.Sign && !place.IsStand) continue;
            if (place.Roams)
                place.Trigger.Object.Add<RoamingZoneReach>(it =>
                {
                    it.place = place;
                    it.others = places;
                });
            else Extend(place, places.FindAll(other => !other.Roams && place.CanMeet(other)));
        }
    }

    /// <summary>Extends a place on each side until somebody who stands there would be at another place as well.</summary>
    public static void Extend(FloorPlace place, List<FloorPlace> others)
    {
        var zone = place.Trigger;
        var ground = zone.Bounds;
        bool isPrice = zone.Find<Zone>() is IForSale;
        foreach (var (side, reach) in Sides)
        {
            float offeredDistance = Vector3.Dot(place.OfferedPlace, side);
            for (float extra = Step; extra < MathF.Max(reach, offeredDistance) + Step / 2; extra += Step)
            {
                var wider = Widen(ground, side * Step);
                bool leadsToOffered = extra < offeredDistance + Step / 2;
                if (others.Exists(other => other != place
                    && (IsInTheWay(other, wider) || (!leadsToOffered && IsWaitedFor(other, wider, side))))) break;
                ground = wider;
            }
        }
        var (shift, growth) = (ground.Centre - zone.Bounds.Centre, ground.Size - zone.Bounds.Size);
        var toZone = Quaternion.Conjugate(zone.Rotation);
        zone.Centre += Vector3.Transform(shift, toZone) / zone.Object.Scale;
        zone.Size += Vector3.Abs(Vector3.Transform(growth, toZone)) / zone.Object.Scale;

        bool IsInTheWay(FloorPlace other, in Box wider)
        {
            float shared = MeasureGround(place.FindSharedGround(wider, other));
            return shared > FloorPlace.MaxSharedGround && shared > MeasureGround(place.FindSharedGround(ground, other));
        }

        bool IsWaitedFor(FloorPlace other, in Box wider, Vector3 side) => !other.Sign
            && (side.X != 0 ? MeasureDistance(wider, other) < WaitingDistance : isPrice && IsInTheWay(other, Widen(wider, side * StepBackDistance)));
    }

    static Box Widen(in Box ground, Vector3 reach) => ground.Including(new(ground.Min + reach, ground.Max + reach));

    static float MeasureDistance(in Box ground, FloorPlace place)
    {
        var bounds = place.Trigger.Bounds;
        var gap = Vector3.Max(ground.Min - bounds.Max, bounds.Min - ground.Max);
        return MathF.Max(gap.X, gap.Z);
    }

    static float MeasureGround(in Box ground) => ground.Size.X * ground.Size.Z;
}
