/*
 * Lets a setting be either a fixed number or one shared by reference, so that a change to the
 * shared one reaches every holder at its next read.
 */
namespace PlovikStudio.VariablesReferences;

/// <summary>A number that several places share.</summary>
public sealed class FloatVariable
{
    public float value;

    public void SetValue(float newValue) => value = newValue;

    /// <summary>
    /// Copies the number once; later changes to the other are not followed.
    /// </summary>
    public void SetValue(FloatVariable other) => value = other.value;

    public void ApplyChange(float amount) => value += amount;

    public void ApplyChange(FloatVariable amount) => value += amount.value;
}

/// <summary>Either a number of its own or a shared one.</summary>
public sealed class FloatReference
{
    public bool useConstant = true;
    public float constantValue;
    public FloatVariable? variable;

    public FloatReference() { }

    public FloatReference(float value) => constantValue = value;

    /// <summary>
    /// With useConstant false, variable must be set, or reading throws.
    /// </summary>
    public float Value => useConstant ? constantValue : variable!.value;

    public static implicit operator float(FloatReference reference) => reference.Value;
}
