/*
 * Ties the events of the base zone to its display: entering lifts the bar, each progress report
 * moves the fill, leaving sinks the bar. Only the AutoMove type slides and turns; otherwise
 * FloatingBar is null and just the fill works.
 */
namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>A zone whose bar fills while somebody waits in it. A floating bar rises as they come and turns to the camera after each frame.</summary>
public class WaitZone : Zone
{
    const float FillSeconds = 0.35f, SlideSeconds = 0.25f, RisenHeight = 1, SunkHeight = -1, TurnEasing = 8;

    /// <summary>Panels are read from behind, as the camera looks.</summary>
    static readonly Quaternion HalfTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    public ZoneUI zoneUI = new();

    SceneObject? FloatingBar => zoneUI.type == ZoneUI.Type.AutoMove ? zoneUI.contentGroup : null;

    /// <summary>
    /// Each report replaces the fill tween before it, so the bar trails the count. Leaving reports
    /// 0 right after the exit event, so the bar empties while it sinks.
    /// </summary>
    public void OnZoneAction(float progress) => zoneUI.TweenProgressBar(progress, FillSeconds);

    public void ShowUI()
    {
        var bar = FloatingBar;
        if (!bar) return;
        bar.Active = true;
        Tweens.Kill(bar);
        bar.LocalMoveYTo(RisenHeight, SlideSeconds).From(SunkHeight).Ease(Ease.OutBack);
    }

    public void HideUI()
    {
        var bar = FloatingBar;
        if (!bar) return;
        Tweens.Kill(bar);
        bar.LocalMoveYTo(SunkHeight, SlideSeconds).From(RisenHeight).Ease(Ease.InBack).OnComplete(() => bar.Active = false);
    }

    protected override void OnEnable()
    {
        zoneUI.SetProgressBar(0);
        onZoneAction.Add(OnZoneAction);
        onZoneEnter.Add(ShowUI);
        onZoneExit.Add(HideUI);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The base class resets the count without raising an event, so the fill has to be emptied
        // here.
        zoneUI.SetProgressBar(0);
        onZoneAction.Remove(OnZoneAction);
        onZoneEnter.Remove(ShowUI);
        onZoneExit.Remove(HideUI);
    }

    protected override void OnLateFrame()
    {
        var bar = FloatingBar;
        if (!bar || !bar.Active) return;
        // Covers a share of the remaining turn: 0.16 at a delta of 0.02 s. From 0.125 s on, the
        // cap of 1 prevents overshooting.
        bar.Rotation = Quaternion.Lerp(bar.Rotation, ViewPoint.Current.Rotation * HalfTurn, MathF.Min(1, Clock.Delta * TurnEasing));
    }
}
