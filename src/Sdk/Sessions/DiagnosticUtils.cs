using ZandrelSDK.DataModels;

namespace ZandrelSDK;

/// <summary>Knows how smoothly the game runs, and since when the player is in his level. Driven by <see cref="ZandrelCore"/>.</summary>
public sealed class DiagnosticUtils : Singleton<DiagnosticUtils>, IUtility
{
    const string LogTag = "Diagnostic";
    const int Samples = 60;

    readonly float[] _fpsBuffer = new float[Samples];
    int _nextSample;
    double _lastUpdateTime;

    public static int SystemMemorySize { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public bool IsEnabled { get; set; }

    public bool IsMemoryUsageEnabled { get; set; }

    public LevelData CurrentLevel { get; private set; } = new();

    public float AverageFps { get; private set; }

    /// <summary>Memory that the game uses, in megabytes.</summary>
    public int MemoryUsage { get; private set; }

    public int MemoryUsagePercentage { get; private set; }

    public void SetCurrentLevel(int level, string levelName)
    {
        if (CheckEnabled()) CurrentLevel = new() { level = level, levelName = levelName, levelTime = Utils.TimestampMilliseconds };
    }

    /// <summary>Milliseconds since the level began.</summary>
    public long CalculateCurrentLevelTime() => CheckEnabled() ? Utils.TimestampMilliseconds - CurrentLevel.levelTime : 0;

    /// <summary>Takes in the figures of one frame. Called in each of them.</summary>
    public void LogData(int memoryUsage, int memoryUsagePercentage)
    {
        if (IsMemoryUsageEnabled)
        {
            MemoryUsage = memoryUsage;
            MemoryUsagePercentage = memoryUsagePercentage;
        }
        _fpsBuffer[_nextSample] = 1 / Clock.Delta;
        _nextSample = (_nextSample + 1) % Samples;
        if (Clock.GameTime - _lastUpdateTime < 1) return;
        _lastUpdateTime = Clock.GameTime;
        CalculateFps(_fpsBuffer);
        if (float.IsFinite(AverageFps)) ZandrelLogger.Log($"Average FPS: {AverageFps}", LogTag);
    }

    /// <summary>Works out the average of some samples, and keeps it.</summary>
    public float CalculateFps(float[] samples)
    {
        if (CheckEnabled()) AverageFps = MathF.Round(samples.Average());
        return AverageFps;
    }

    /// <summary>Does nothing: measuring goes on in any case.</summary>
    public void OnFocusChanged(bool hasFocus) { }

    /// <summary>Whether this is switched on; warns if not.</summary>
    bool CheckEnabled()
    {
        if (!IsEnabled) ZandrelLogger.LogWarning("is not enabled!", LogTag);
        return IsEnabled;
    }
}
