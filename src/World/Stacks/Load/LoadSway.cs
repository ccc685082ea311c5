namespace Quenvar.World;

/// <summary>Bends what the player carries as he starts, turns and stops. Sits on the load and works every frame, after all have moved.</summary>
public sealed class LoadSway : Component
{
    /// <summary>Sway below which nothing is to be seen.</summary>
    const float MinSway = 0.001f;

    public TradingStack stack = null!;
    public Figure figure = null!;

    protected override void OnLateFrame()
    {
        var sway = figure.Motion.Sway;
        stack.Bend(sway.Length() > MinSway ? sway : Vector2.Zero);
    }
}
