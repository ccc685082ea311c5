using PlovikStudio.VariablesReferences;

namespace PlovikStudio.UIElements;

/// <summary>Keeps a level of the mixer, in decibels, at a shared volume. Works every frame.</summary>
public sealed class AudioVolumeSetter : Component
{
    public AudioMixer mixer = null!;
    public string parameterName = "";
    public FloatReference variable = new();

    protected override void OnFrame() => mixer.Set(parameterName, variable > 0 ? 20 * MathF.Log10(variable) : AudioMixer.SilentDecibels);
}
