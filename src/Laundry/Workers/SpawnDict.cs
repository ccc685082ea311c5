namespace _Game.Scripts;

/// <summary>The places where workers of one role begin.</summary>
public sealed class SpawnDict
{
    public List<SceneObject> points = [];
    public int lastPointIndex;

    public SceneObject GetSpawnPoint() => points[lastPointIndex];

    public SceneObject GetRandomSpawnPoint() => points[GameRandom.Int(0, points.Count)];

    /// <summary>Places for all workers that were hired before, in a row.</summary>
    public IEnumerable<SceneObject> TakeInTurn(int count)
    {
        int first = lastPointIndex > 0 ? lastPointIndex + 1 : 0;
        for (int i = 0; i < count; i++)
        {
            lastPointIndex = first + i;
            yield return ChoosePoint();
        }
    }

    /// <summary>The place for a worker who is hired now. After the last point it begins anew.</summary>
    public SceneObject TakeNext()
    {
        lastPointIndex++;
        var point = ChoosePoint();
        if (lastPointIndex >= points.Count) lastPointIndex = 0;
        return point;
    }

    SceneObject ChoosePoint() => lastPointIndex < points.Count ? GetSpawnPoint() : GetRandomSpawnPoint();
}
