namespace Quenvar.CarWash;

/// <summary>Offers the first worker of a kind that can also be hired at the desk.</summary>
public abstract class FirstWorkerOfferZone : HireableWorkerZone
{
    public WorkerContainer workerContainer = null!;
    public CarwashWorkerHireHandler hireHandler = null!;

    public override bool IsTaken => hireHandler.GetHiredWorkerCount(workerContainer.workerKey) > 0;

    protected override void HireWorker() => hireHandler.HireWorker(workerContainer);
}
