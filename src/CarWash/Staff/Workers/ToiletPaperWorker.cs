using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>A worker who brings paper to toilets that have none. What he holds when somebody else was faster he keeps for the next one.</summary>
public sealed class ToiletPaperWorker : CarWashWorker, IHasStacker
{
    const float ArrivalDistance = 2;

    static readonly Wait CheckWait = Wait.Seconds(0.25f);

    public ToiletPaperWorkerStacker toiletPaperWorkerStacker = null!;

    Toilet _toilet = null!;
    ToiletPaperGenerator _toiletPaperGenerator = null!;
    Routine? _paperWait;

    public IStacker Stacker => toiletPaperWorkerStacker;

    public void SetToiletHandler(ToiletHandler handler) => _toiletPaperGenerator = handler.toiletPaperGenerator;

    protected override void OnSpawn()
    {
        base.OnSpawn();
        toiletPaperWorkerStacker.OnStacked.Raise();
    }

    protected override void OnTargetSet()
    {
        if (MapWorkerTask is not Toilet toilet) return;
        _toilet = toilet;
        if (toiletPaperWorkerStacker.IsHolding) BringPaper();
        else WalkTo(_toiletPaperGenerator.Object, ArrivalDistance, () => _paperWait = StartRoutine(TakePaper()));
    }

    protected override void ReturnToIdleSpot()
    {
        StopRoutine(_paperWait);
        base.ReturnToIdleSpot();
    }

    /// <summary>Waits for a roll, as the machine may still be making one for somebody else.</summary>
    IEnumerator TakePaper()
    {
        while (!toiletPaperWorkerStacker.CollectToiletPaper(_toiletPaperGenerator)) yield return CheckWait;
        BringPaper();
    }

    void BringPaper() => WalkTo(_toilet.toiletPaperZone.Object, ArrivalDistance, OnReachedToilet);

    void OnReachedToilet()
    {
        if (toiletPaperWorkerStacker.DropToiletPaper(out var roll)) _toilet.StartRoutine(_toilet.TakePaper(roll, this));
    }
}
