namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that sucks up all bugs that come before its mouth.</summary>
public sealed class CarpetVacuumMachine : CarpetCleaningMachine
{
    /// <summary>Size of the box around the machine's spot in which bugs are sucked up.</summary>
    public Vector3 referenceBox = new(1.2f, 0.8f, 0.7f);

    public float vacuumDuration = 0.35f;

    int _foundCount;

    public override bool IsHittedCarpet()
    {
        _foundCount = Physics.OverlapBox(CleaningSpot.Position, referenceBox, Object.Rotation, Results, layersToClean);
        return _foundCount > 0;
    }

    public override void Clean()
    {
        for (int i = 0; i < _foundCount; i++)
        {
            var bug = Results[i].Find<Bug>();
            if (bug == null || bug.MovementLock) continue;
            bug.OnVacuumStarted();
            bug.Object.SetParent(CleaningSpot);
            bug.LocalMoveTo(Vector3.Zero, vacuumDuration).Ease(Ease.InQuad).OnComplete(bug.OnVacuumEnd);
        }
    }

    /// <summary>Removes the bugs that are on their way into the machine when it is put back.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        if (App.IsQuitting) return; // their station may be gone before it
        foreach (var bug in CleaningSpot.FindAllInChildren<Bug>(includesInactive: true)) bug.OnVacuumEnd();
    }
}
