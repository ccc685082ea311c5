using _Game.Scripts.Carpet.CarpetMachines;

namespace Quenvar.Carpet;

/// <summary>
/// Keeps the machine that the player pushes and the cart that he pulls out of walls and counters: he is drawn a step away from them, with all he has.
/// He still is where he was, and reaches as far. Sits on his holder and looks every frame.
/// </summary>
public sealed class ToolClearance : Component
{
    /// <summary>Distance between the end of the ground, where figures stop, and the wall.</summary>
    const float WallDistance = 0.15f;

    const float EasingSeconds = 0.08f;

    /// <summary>In a corner, or with something before and behind him, what frees one side may push the other into a wall.</summary>
    const int RoundCount = 2;

    /// <summary>How far the cart reaches from its middle to either side, and backwards.</summary>
    static readonly Vector2 CartExtent = new(0.8f, 0.35f);

    public GroundAgent agent = null!;
    public CarpetCleaningMachineSelector machines = null!;
    public PlayerCarpetStack load = null!;

    protected override void OnFrame()
    {
        var offset = Vector3.Zero;
        for (int i = 0; i < RoundCount; i++)
        {
            if (load.allResItems.Count > 0) offset = KeepClear(offset, CartExtent.X, load.rootTransform.LocalPosition.Z - CartExtent.Y);
            if (machines.MachineInHand is var machine && machine) offset = KeepClear(offset, machine.Extent.X, machine.Extent.Y);
        }
        agent.DrawnOffset = Vector3.Lerp(agent.DrawnOffset, offset, 1 - MathF.Exp(-Clock.Delta / EasingSeconds));
    }

    protected override void OnDisable() => agent.DrawnOffset = Vector3.Zero;

    /// <summary>Moves an offset until an edge of what the player has lies on the floor.</summary>
    /// <param name="halfWidth">Half the edge's length.</param>
    /// <param name="z">How far the edge lies before the player; less than 0 behind him.</param>
    Vector3 KeepClear(Vector3 offset, float halfWidth, float z)
    {
        foreach (int side in Sides.Both)
        {
            var corner = agent.Position + agent.Rotation.Rotate(new(side * halfWidth, 0, z)) + offset;
            var way = agent.FindEndOfWay(corner) - corner;
            float distance = way.Length();
            if (distance > WallDistance) offset += way * (1 - WallDistance / distance);
        }
        return offset;
    }
}
