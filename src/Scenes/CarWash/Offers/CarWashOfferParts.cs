namespace Quenvar.Places;

/// <summary>What can be changed on an offer.</summary>
/// <param name="Body">All of it.</param>
/// <param name="Show">The picture's ground.</param>
/// <param name="Details">What the offer says.</param>
/// <param name="Headline">The upper line of that.</param>
/// <param name="Buttons">The buttons.</param>
sealed record CarWashOfferParts(SceneObject Body, SceneObject Show, UiRect Details, UiText Headline, UiRect Buttons);
