namespace Quenvar.Interface;

/// <summary>Lets a scene's own layer of buttons go and come back together with the counters. Sits on the layer, beside its group.</summary>
public sealed class FadingLayer : Component
{
    public UiGroup group = null!;
    public UiFader fader = null!;

    protected override void OnCreate() => fader.Add(group);

    protected override void OnDestroy() => fader.canvasGroups.Remove(group);
}
