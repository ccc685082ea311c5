namespace Quenvar.Art;

/// <summary>The shop front that closes before the way to a business.</summary>
/// <param name="Sign">What it says there.</param>
/// <param name="Tone">Of the walls.</param>
/// <param name="Awning">Over them, by turns with white.</param>
/// <param name="Left">What stands in the windows on this side, from the middle outwards.</param>
/// <param name="Right">The same on the other side.</param>
public sealed record DoorLook(string Sign, Tone Tone, Tone Awning, Picture[] Left, Picture[] Right);
