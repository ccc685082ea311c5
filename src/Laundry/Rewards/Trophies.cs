namespace Quenvar.Laundry;

/// <summary>One of a row of trophies: golden and gleaming once its building is bought, a promise in stone until then.</summary>
public sealed record Trophy(BuildingItem ForBuilding, MeshView Model, ParticleEmitter Gleam);

/// <summary>Shows what the player has achieved in all of his businesses. Looks whenever it comes into being or something is bought.</summary>
public sealed class Trophies : Component
{
    static readonly Rgba StoneColour = 0x9AA3BF;

    public List<Trophy> trophies = [];

    protected override void OnEnable()
    {
        IdleInventory.onBuildingUnlock += OnBought;
        Show();
    }

    protected override void OnDisable() => IdleInventory.onBuildingUnlock -= OnBought;

    void OnBought(IBuilding building) => Show();

    void Show()
    {
        foreach (var (building, model, gleam) in trophies)
        {
            bool isWon = IdleInventory.persistentBuildings.GetValueOrDefault(building.id) is { unlocked: true };
            model.Tint = isWon ? Palette.Gold : StoneColour;
            gleam.SetFlowing(isWon);
        }
    }
}
