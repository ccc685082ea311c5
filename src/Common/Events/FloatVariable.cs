namespace PlovikStudio.VariablesReferences;

/// <summary>A number that several places share.</summary>
public sealed class FloatVariable : BaseVariable<float>
{
    public override void ApplyChange(float amount) => value += amount;

    public override void ApplyChange(BaseVariable<float> amount) => value += amount.value;
}
