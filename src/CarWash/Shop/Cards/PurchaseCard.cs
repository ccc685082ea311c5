namespace Quenvar.CarWash;

/// <summary>Base of the cards of the car wash's shop: how they come and go. The shop and their block call them.</summary>
public abstract class PurchaseCard : Component, IPurchaseCard
{
    const float PopSeconds = 0.35f, BlockDelay = 0.068f;

    public virtual bool CanReveal => true;

    protected bool IsOpen { get; private set; }

    public abstract void Resolve(CarwashIAPShop shop);

    public void SetOpen()
    {
        Show();
        Object.LocalScale = Vector3.One;
    }

    public void TweenRectOpen(int index)
    {
        Show();
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, PopSeconds).Delay(index * BlockDelay);
    }

    public void SetClose()
    {
        Hide();
        Object.LocalScale = Vector3.Zero;
        Object.Active = false;
    }

    public void TweenClosed()
    {
        if (!IsOpen) return;
        Hide();
        Object.ScaleTo(0, PopSeconds).From(Vector3.One).OnComplete(() => Object.Active = false);
    }

    /// <summary>Shows what the card sells now. Called when the card comes.</summary>
    protected virtual void OnRevealed() { }

    protected virtual void OnHidden() { }

    void Show()
    {
        Tweens.Kill(Object);
        IsOpen = true;
        Object.Active = true;
        OnRevealed();
    }

    void Hide()
    {
        Tweens.Kill(Object);
        IsOpen = false;
        OnHidden();
    }
}
