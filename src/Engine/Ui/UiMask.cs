namespace Quenvar.Engine;

/// <summary>Cuts off what lies outside the element's rectangle, for the eye and for the pointer.</summary>
public sealed class UiMask : UiPart
{
    float _fadeDistance;

    /// <summary>Units over which the contents fade at the upper and lower edge.</summary>
    public float FadeDistance { get => _fadeDistance; set => Change(ref _fadeDistance, value); }
}
