namespace Quenvar.Interface;

/// <summary>
/// Shows the stick while it is dragged: a ring where the drag has its middle, and a knob that leans towards the finger. Follows every
/// frame. The configuration can hide it and shorten the way of the finger.
/// </summary>
public sealed class StickView : Component
{
    /// <summary>How fast the stick appears and vanishes, in shares of full strength a second.</summary>
    const float AppearingSharePerSecond = 8, VanishingSharePerSecond = 5;

    /// <summary>The share of the finger's way that the knob follows: less than all of it, so that the knob stays in the ring.</summary>
    const float KnobShare = 0.6f;

    const float MinRingScale = 0.8f, ShortReach = 100;

    public Stick stick = null!;
    public UiGroup group = null!;
    public UiRect ring = null!, knob = null!;

    protected override void OnStart()
    {
        if (!LaundryRemoteConfig.Current.extendJoystickRadius) stick.Reach = ShortReach;
        if (LaundryRemoteConfig.Current.disableJoystickVisuals) Enabled = false;
    }

    protected override void OnLateFrame()
    {
        bool isDragged = stick && stick.IsDragged;
        float alpha = Numbers.MoveTowards(group.Alpha, isDragged ? 1 : 0,
            Clock.RealDelta * (isDragged ? AppearingSharePerSecond : VanishingSharePerSecond));
        if (alpha != group.Alpha)
        {
            group.Alpha = alpha;
            ring.Scale = new(Numbers.Lerp(MinRingScale, 1, alpha));
        }
        if (!isDragged) return;
        ring.Object.Position = new(stick.Middle, 0);
        knob.Object.Position = new(stick.Middle + (Input.PointerPosition - stick.Middle) * KnobShare, 0);
    }
}
