using PlovikStudio.VariablesReferences;

namespace PlovikStudio.UIElements;

/// <summary>Keeps a parameter of the mixer at what a curve says about a shared number. Works every frame.</summary>
public sealed class AudioParameterSetter : Component
{
    public AudioMixer mixer = null!;
    public string parameterName = "";
    public FloatReference variable = new(), min = new(), max = new();
    public Curve curve = Curve.Linear;

    protected override void OnFrame()
    {
        float range = max - min;
        mixer.Set(parameterName, curve.At(range == 0 ? 0 : Math.Clamp((variable - min) / range, 0, 1)));
    }
}
