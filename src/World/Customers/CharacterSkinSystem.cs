namespace _Game.Scripts;

/// <summary>Dresses a figure in something else whenever it is shown, so that no two in a crowd look the same.</summary>
public sealed class CharacterSkinSystem : Component
{
    /// <summary>How many different looks people in a crowd can have.</summary>
    const int OutfitCount = 10000;

    public Figure figure = null!;

    protected override void OnEnable()
    {
        int person = GameRandom.Cosmetic.Int(0, OutfitCount);
        figure.Outfit = EnvironmentController.CurrentEnvType == EnvironmentTypes.Halloween
            ? Townspeople.MakeHalloweenCustomer(person)
            : Townspeople.MakeCustomer(person);
    }
}
