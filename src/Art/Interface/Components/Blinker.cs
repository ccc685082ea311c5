namespace Quenvar.Art;

/// <summary>Lets a writing mark come and go, in real time. Sits beside its picture and works every frame.</summary>
sealed class Blinker : Component
{
    const float BlinkSeconds = 0.53f;

    UiImage _mark = null!;

    protected override void OnCreate() => _mark = Find<UiImage>()!;

    protected override void OnFrame() => _mark.Alpha = Clock.RealTime / BlinkSeconds % 2 < 1 ? 1 : 0;
}
