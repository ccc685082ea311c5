using _Game.Scripts.ActionQueueSystem.Interfaces;
using ZandrelIAP;

namespace Quenvar.CarWash;

/// <summary>
/// Base of what brings about the purchases of the car wash's shop, whichever card or window sold them.
/// It listens from its resolving until the scene is left.
/// </summary>
public abstract class PurchaseFulfilment : Component, IHasInAppPurchaseHandler, IHasActionElement
{
    public CarwashOfferPrize offerPrize = null!;
    public CameraHandler cameras = null!;

    public ProductIDContainer ProductIdContainer { get => offerPrize.basicProductContainer!; set => offerPrize.basicProductContainer = value; }
    public InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();
    public ActionElement ActionElement { get; } = new();
    public Component Component => this;
    public bool TakesLatePurchases => true;

    string IHasActionElement.Name => ActionName;

    protected abstract string ActionName { get; }

    public void OnPurchaseSequenceStarted() { }

    public void OnPurchaseSequenceEnded() { }

    public abstract void OnPurchaseSucceed();

    protected void ListenPurchases()
    {
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        InAppPurchaseHandler.SetProduct(this, isListening: true);
    }

    /// <summary>Lets the camera visit something when its turn has come, and goes on when that is over.</summary>
    /// <param name="target">The object that is shown.</param>
    /// <param name="seconds">How long the object is shown.</param>
    /// <param name="priority">Priority in the queue of the scene.</param>
    /// <param name="onSeen">Called when the camera is there.</param>
    protected IEnumerator Present(SceneObject target, float seconds, int priority, Action onSeen)
    {
        bool isShown = false;
        ActionElement.Reset();
        ActionElement.EnlistToActionQueue(onEnlisted: null, Show, onSeen, priority);
        while (!isShown) yield return null;

        void Show() => cameras.ShowObject(
            target, seconds, onComplete: () => isShown = true, onCameraBlendComplete: ActionElement.CompleteAction);
    }
}
