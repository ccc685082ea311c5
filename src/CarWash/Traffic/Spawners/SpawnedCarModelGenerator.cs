namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Draws the models of a kind in random order, each once before any comes again.</summary>
public sealed class SpawnedCarModelGenerator
{
    readonly List<int> _remainingModels = [];

    /// <summary>Takes the number of the next car's model, of so many; each call takes another.</summary>
    public int GetCarModel(int modelCount) => _remainingModels.DrawFrom(Enumerable.Range(0, modelCount));
}
