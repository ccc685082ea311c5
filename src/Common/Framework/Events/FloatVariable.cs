namespace PlovikStudio.VariablesReferences;

/// <summary>A number that several places share.</summary>
public sealed class FloatVariable : BaseVariable<float>
{
    public override void ApplyChange(float amount) => value += amount;

    public override void ApplyChange(BaseVariable<float> amount) => value += amount.value;
}

/// <summary>Either a number of its own or a shared one.</summary>
public sealed class FloatReference : BaseReference<float, FloatVariable>
{
    public FloatReference() { }

    public FloatReference(float value) : base(value) { }
}
