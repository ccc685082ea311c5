namespace Quenvar.SceneBuilders;

/// <summary>A part of the yard that serves one kind of car.</summary>
/// <param name="Side">Where its cars come from and leave to: -1 for the left, 1 for the right.</param>
/// <param name="BarrierX">x of queue and barrier; without them cars drive straight in.</param>
/// <param name="BayXs">x of the places where cars stop, the first one first.</param>
sealed record CarWashSectionPlan(string Name, uint Colour, int Side, float? BarrierX, float EntryLaneZ, float ExitLaneZ, float[] BayXs)
{
    /// <summary>What decorates the section's sign.</summary>
    public MeshData? SignOrnament { get; init; }

    /// <summary>x of the section's middle, where its sign stands.</summary>
    public float MiddleX => (BayXs.Min() + BayXs.Max()) / 2;

    /// <summary>
    /// A car's way to a bay and out again, from tunnel to tunnel. It leaves the section's middle at the barrier and is straight before the bay.
    /// </summary>
    public Vector3[] FindWay(int bay)
    {
        const int bends = 12;
        float tunnelX = CarWashPlan.GetTunnelEndX(Side), bayX = BayXs[bay], barrierX = BarrierX ?? bayX;
        return
        [
            new(tunnelX, 0, EntryLaneZ), new(barrierX, 0, EntryLaneZ),
            .. Enumerable.Range(0, bends + 1).Select(i => PlaceBetweenBarrierAndBay(i / (float)bends)),
            new(bayX, 0, ExitLaneZ), new(tunnelX, 0, ExitLaneZ),
        ];

        Vector3 PlaceBetweenBarrierAndBay(float share)
        {
            float x = float.Lerp(barrierX, bayX, Eases.At(Ease.InOutQuad, share));
            return new(x, 0, float.Lerp(CarWashPlan.BarrierZ, CarWashPlan.BaysFrontZ, share));
        }
    }
}
