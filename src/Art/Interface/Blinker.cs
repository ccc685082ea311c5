namespace Quenvar.Art;

/// <summary>Lets a writing mark come and go, in real time.</summary>
sealed class Blinker : Component
{
    const float Seconds = 0.53f;

    protected override void OnFrame() => Find<UiImage>()!.Alpha = Clock.RealTime / Seconds % 2 < 1 ? 1 : 0;
}
