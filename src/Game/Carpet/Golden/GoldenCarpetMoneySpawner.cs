/*
 * Pays a configured reward as one collectible piece per slot. Spawn starts a routine that throws
 * the pieces from here to the slots, and each pickup is counted until all slots are accounted for,
 * which raises the event.
 */
using PlovikStudio.Managers;
using System.Collections;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Throws the reward for the golden carpet onto its places, a piece for each, and tells when the player has all of it.</summary>
public sealed class GoldenCarpetMoneySpawner : Component
{
    const float Seconds = 0.35f, JumpPower = 2;
    const int AtOnce = 3;

    /// <summary>Where the money lands.</summary>
    public List<SceneObject> slots = [];

    public Template<PickableResourceItem> money = null!;
    public ParticleBurst fx = null!;

    int _currentCollectedCount;

    public event Action? allMoniesCollected;

    public void Spawn() => StartRoutine(SpawnMoneys());

    IEnumerator SpawnMoneys()
    {
        fx.Play();
        // Needs at least one slot, as dividing by zero throws. The first piece also carries the
        // remainder, so nothing is lost: 100 over 6 slots makes one piece of 20 and five of 16.
        var (each, rest) = Math.DivRem(GameManager.configs.goldenCarpetMoney, slots.Count);
        for (int i = 0; i < slots.Count; i++)
        {
            var piece = Pool.Take(money, slots[i]);
            piece.Position = Position;
            piece.Object.RotateTo(slots[i].Rotation, Seconds);
            piece.LocalJumpTo(default, JumpPower, Seconds).OnComplete(() => piece.CanTrack = true);
            piece.useCustomValue = true;
            piece.earnValue = i == 0 ? each + rest : each;
            piece.onItemCollected = OnMoneyTaken;
            // Pauses after pieces 0, 3, 6 and so on: the first frame throws one piece, later ones
            // up to three.
            if (i % AtOnce == 0) yield return Wait.EndOfFrame;
        }
    }

    void OnMoneyTaken(PickableResourceItem piece)
    {
        if (++_currentCollectedCount < slots.Count) return;
        // Starts the count afresh for the next Spawn.
        _currentCollectedCount = 0;
        allMoniesCollected.Raise();
    }
}
