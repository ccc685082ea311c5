namespace _Game.Scripts;

/// <summary>A part of the car wash's shop with a few cards.</summary>
public interface IPurchaseRectBlock
{
    bool ShouldReveal { get; }

    void Resolve();

    void SetOpen();

    void TweenOpen(int index);

    void SetClosed();

    void TweenClosed();
}
