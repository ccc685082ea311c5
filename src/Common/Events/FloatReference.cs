namespace PlovikStudio.VariablesReferences;

/// <summary>Either a number of its own or a shared one.</summary>
public sealed class FloatReference : BaseReference<float, FloatVariable>
{
    public FloatReference() { }

    public FloatReference(float value) : base(value) { }
}
