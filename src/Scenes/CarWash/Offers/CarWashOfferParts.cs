namespace Quenvar.SceneBuilders;

/// <summary>The parts of a popup's offer that can be changed.</summary>
/// <param name="Body">Parent of all parts.</param>
/// <param name="PictureGround">Background of the picture.</param>
/// <param name="Details">What the offer says.</param>
/// <param name="Headline">The upper line of the details.</param>
/// <param name="Buttons">Holder of the buttons.</param>
sealed record CarWashOfferParts(SceneObject Body, SceneObject PictureGround, UiRect Details, UiText Headline, UiRect Buttons);
