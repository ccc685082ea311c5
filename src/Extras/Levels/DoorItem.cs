namespace _Game.Scripts;

public enum DoorType { Positive, Negative, Neutral }

public enum OperationType { Add, Subtract, Multiply, Divide }

/// <summary>What a gate does to a number.</summary>
public record struct DoorItem(DoorType type, OperationType operation, float factor, string title = "")
{
    /// <summary>What is written on the gate, such as "+5".</summary>
    public readonly string SignedFactor => operation switch
    {
        OperationType.Add => "+",
        OperationType.Subtract => "-",
        OperationType.Multiply => "x",
        OperationType.Divide => "/",
        _ => "",
    } + FormattableString.Invariant($"{factor}");

    /// <summary>
    /// What the gate makes of a number: the new value for a sum or a difference, but only the gain for a product and the loss for a quotient.
    /// Nothing stays nothing.
    /// </summary>
    public readonly float CalculateMath(float value) => value == 0 ? 0 : operation switch
    {
        OperationType.Add => factor + value,
        OperationType.Subtract => value - factor,
        OperationType.Multiply => factor * value - value,
        OperationType.Divide => value - value / factor,
        _ => value,
    };
}
