/*
 * Moves and animates the candidate in one routine. He is either put at his place and greets at
 * once, or starts elsewhere, walks, reports his arrival and then greets.
 */
using System.Collections;
using System.Numerics;
using Quenvar.Art;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Somebody who would like to be hired: walks up, looks at the player and waves. Sent by his offer, and hidden until then.</summary>
public sealed class HireMeWorker : Component
{
    const float Near = 0.3f, TurnSeconds = 0.3f;

    static readonly Wait Start = Wait.Seconds(0.1f), BetweenWaves = Wait.Seconds(3);

    public NavAgent navMeshAgent = null!;
    public ClipPlayer animator = null!;

    public void SetToWaitingOnZone(SceneObject place)
    {
        Object.Active = true;
        Position = place.Position;
        StartRoutine(Greet());
    }

    public void MoveToZone(SceneObject start, SceneObject place, Action onReachedZone)
    {
        Object.Active = true;
        navMeshAgent.PlaceAt(start.Position);
        StartRoutine(Walk(place, onReachedZone));
    }

    IEnumerator Walk(SceneObject place, Action onReachedZone)
    {
        navMeshAgent.GoTo(place.Position);
        // Gives the agent a moment to find its path, as the distance left may not be meaningful
        // right after GoTo.
        yield return Start;
        while (navMeshAgent.DistanceLeft > Near) yield return null;
        // Has to come before Greet, which loops without end and so never hands control back.
        onReachedZone();
        yield return Greet();
    }

    IEnumerator Greet()
    {
        this.RotateTo(Rotations.LookRotation(-Vector3.UnitZ, default), TurnSeconds);
        while (true)
        {
            animator.Trigger(FigureClips.Wave);
            yield return BetweenWaves;
        }
    }
}
