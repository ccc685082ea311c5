namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Draws the models of a kind in random order, each once before any comes again.</summary>
public sealed class SpawnedCarModelGenerator
{
    public const int ModelCount = 3;

    readonly List<int> _remainingModels = [];

    /// <summary>Takes the number of the next car's model; each call takes another.</summary>
    public int GetCarModel()
    {
        if (_remainingModels.Count == 0) _remainingModels.AddRange(Enumerable.Range(0, ModelCount));
        return _remainingModels.RemoveRandomElement();
    }
}
