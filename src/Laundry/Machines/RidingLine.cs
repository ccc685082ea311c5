namespace Quenvar.Laundry;

/// <summary>
/// Garments that ride along a curve one behind the other. Whoever owns the curve ticks it every frame and takes off what has arrived; until
/// then the garments behind queue up.
/// </summary>
sealed class RidingLine(List<SplineFollower> riders)
{
    /// <summary>Distance between two garments that wait.</summary>
    const float GarmentGap = 0.48f;

    /// <summary>Whether a garment is on its way, and not all of them wait.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>The garment that stands at the end of the curve, if there is one.</summary>
    public ResourceItem? ArrivedGarment
    {
        get
        {
            if (riders.Count == 0) return null;
            var first = riders[0];
            return first.Distance >= first.Spline!.Length ? first.Find<ResourceItem>() : null;
        }
    }

    public bool HasRoomAt(float distance)
    {
        foreach (var rider in riders)
            if (MathF.Abs(rider.Distance - distance) < GarmentGap) return false;
        return true;
    }

    public void Put(ResourceItem garment, Spline curve, float distance, float speed)
    {
        var rider = garment.splineController!;
        int index = riders.Count;
        while (index > 0 && riders[index - 1].Distance < distance) index--;
        riders.Insert(index, rider);
        rider.Spline = curve;
        rider.Speed = speed;
        rider.Enabled = true;
        rider.Distance = distance;
    }

    /// <summary>Takes a garment off the curve. Its follower is off from then on: whoever gets the garment moves it.</summary>
    public void TakeOff(ResourceItem garment)
    {
        var rider = garment.splineController!;
        riders.Remove(rider);
        rider.Spline = null;
        rider.OnPointPassed = null;
        rider.Enabled = false;
    }

    public void Tick(float speed)
    {
        IsMoving = false;
        float freeDistance = float.PositiveInfinity;
        foreach (var rider in riders)
        {
            bool isMoving = rider.Distance < freeDistance && rider.Distance < rider.Spline!.Length;
            rider.Speed = isMoving ? speed : 0;
            freeDistance = rider.Distance - GarmentGap;
            IsMoving |= isMoving;
        }
    }
}
