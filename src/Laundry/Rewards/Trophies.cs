namespace Quenvar.Laundry;

/// <summary>One of a row of trophies: golden and gleaming once its building is bought, a promise in stone until then.</summary>
public sealed record Trophy(BuildingItem ForBuilding, MeshView Look, ParticleBurst Gleam);

/// <summary>Shows what the player has achieved in all of his businesses. Looks whenever it comes into being or something is bought.</summary>
public sealed class Trophies : Component
{
    static readonly Rgba Stone = 0x9AA3BF;

    public List<Trophy> row = [];

    protected override void OnEnable()
    {
        IdleInventory.onBuildingUnlock += OnBought;
        Show();
    }

    protected override void OnDisable() => IdleInventory.onBuildingUnlock -= OnBought;

    void OnBought(IBuilding building) => Show();

    void Show()
    {
        foreach (var (building, look, gleam) in row)
        {
            bool isWon = IdleInventory.persistentBuildings.GetValueOrDefault(building.id) is { unlocked: true };
            look.Tint = isWon ? Palette.Gold : Stone;
            gleam.Flow(isWon);
        }
    }
}
