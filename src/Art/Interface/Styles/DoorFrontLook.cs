namespace Quenvar.Art;

/// <summary>The shop front that closes before the way to a business.</summary>
/// <param name="Sign">What the sign says.</param>
/// <param name="Tone">Colours of the walls.</param>
/// <param name="Awning">Colours of the awning, by turns with white.</param>
/// <param name="LeftPictures">What stands in the windows at the left, from the middle outwards.</param>
/// <param name="RightPictures">What stands in the windows at the right, from the middle outwards.</param>
public sealed record DoorFrontLook(string Sign, Tone Tone, Tone Awning, Picture[] LeftPictures, Picture[] RightPictures);
