namespace _Game.Scripts;

/// <summary>
/// Lets a scene's own layer of buttons go and come back together with the counters. Sits on the layer, beside its group.
/// </summary>
public sealed class FadingLayer : Component
{
    public UiGroup group = null!;

    static UiFader Fader => GameManager.Instance.canvasFader;

    protected override void OnCreate() => Fader.Add(group);

    protected override void OnDestroy()
    {
        if (GameManager.Instance) Fader.canvasGroups.Remove(group);
    }
}
