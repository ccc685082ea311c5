/*
 * Wires the rows of the hiring window and closes it. Hire rows get the hire handler, training rows
 * the upgrade handler of the same manager, and the window ends up shut. Both ways of closing raise
 * the started and completed events.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>The window where workers are hired and trained. It stays open when the player walks on.</summary>
public sealed class CarWashHrPopup : SalesPopup
{
    public const string Hr = "hr";

    public HireHandler[] hireHandlers = [];
    public WorkerUpgradeHandler[] workerUpgradeHandlers = [];

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        // The resolver has to be a CarwashWorkerHireHandler whose manager was already set by
        // SetDictionary.
        var hireHandler = (CarwashWorkerHireHandler)popupResolver;
        foreach (var row in hireHandlers) row.ResolveDependencies(hireHandler);
        foreach (var row in workerUpgradeHandlers) row.ResolveDependencies(hireHandler.CarWashWorkerManager.workerUpgradeHandler, this);
        SetClose();
        closeButton.onClick.Add(Close);
    }

    public override void Close()
    {
        InvokeOnClosingStarted();
        RollUp(InvokeOnClosingCompleted);
    }

    public override void SetClose()
    {
        InvokeOnClosingStarted();
        Hide();
        InvokeOnClosingCompleted();
    }
}
