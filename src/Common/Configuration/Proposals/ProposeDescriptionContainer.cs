namespace _Game.Scripts;

/// <summary>One line of a proposal with the edge length of its icon.</summary>
public class ProposeDescriptionContainer
{
    /// <summary>Name of the line's icon in the set of the present business; without one the text has the whole line.</summary>
    public string? sprite;

    public string? text;
    public float size = 114;
}
