/*
 * Sells workers of one kind as a row of the hiring window, with hireCost as its prices. HandOver
 * lets the hire handler save and spawn the worker; the first time this row sells its kind, it also
 * closes the window and queues a camera visit, whose end completes the queued action.
 */
using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace _Game.Scripts;

/// <summary>A row that hires workers of one kind. The very first one is shown by the camera.</summary>
public sealed class HireHandler : RowSeller, IHasActionElement
{
    const float FocusSeconds = 1.6f;

    public WorkerContainer workerContainer = null!;

    public CameraHandler cameras = null!;

    CarwashWorkerHireHandler _hireHandler = null!;

    public ActionElement ActionElement { get; } = new();
    public Component Component => this;

    string IHasActionElement.Name => $"{workerContainer.workerKey} worker offer action";

    protected override int BoughtCount => _hireHandler.GetHiredWorkerCount(workerContainer.workerKey);
    protected override int[] Costs => workerContainer.hireCost;
    protected override string ReportedPlace => CarWashHrPopup.Hr;
    protected override string EventKey => workerContainer.eventKey;

    public void ResolveDependencies(CarwashWorkerHireHandler hireHandler)
    {
        _hireHandler = hireHandler;
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        Bind(hireHandler.carWashHrPopup, hireHandler.CarWashWorkerManager.WorkerHandlers.ContainsKey(workerContainer),
            workerContainer.hireText, workerContainer.hireDescription, workerContainer.workerSprite);
    }

    protected override void HandOver()
    {
        // Not null as long as the manager has a handler for this kind, which is what Bind is told
        // above.
        var worker = _hireHandler.HireWorker(workerContainer)!;
        // Kept per worker key and apart from the hire count: if the first worker came with the
        // worker pack, the next one bought here is still shown.
        var savedShow = new SavedValue<bool>(workerContainer.workerKey + "_is_shown_on_buy", false);
        if (savedShow.Load()) return;
        savedShow.Save(true);
        _hireHandler.carWashHrPopup.Close();
        ActionElement.EnlistToActionQueue(() => Show(worker));
    }

    void Show(CarWashWorker worker) =>
        cameras.ShowObject(worker.Object, FocusSeconds, onComplete: ActionElement.CompleteAction);
}
