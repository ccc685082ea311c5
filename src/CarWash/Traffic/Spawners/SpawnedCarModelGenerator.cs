namespace _Game.Scripts.CarWashSystems.CarSpawners;

/// <summary>Draws the models of a kind in random order, each once before any comes again.</summary>
public sealed class SpawnedCarModelGenerator
{
    const int Models = 3;

    readonly List<int> _combinations = [];

    public int GetCarModel()
    {
        if (_combinations.Count == 0) _combinations.AddRange(Enumerable.Range(0, Models));
        int place = GameRandom.Int(0, _combinations.Count), model = _combinations[place];
        _combinations.RemoveAt(place);
        return model;
    }
}
