namespace ZandrelSDK;

/// <summary>Something that happened, with the moment and its number among all of this run.</summary>
public class EventPayload : BasePayload
{
    public string activityKind;
    public string eventName;
    public int eventOrder;

    /// <summary>Moment of the event in Unix microseconds.</summary>
    public long eventTimestamp;

    /// <summary>Number of the level that the event belongs to; -1 for none.</summary>
    public int level;

    public string levelName;
    public long levelTime;
    public Params parameters;

    public EventPayload(ActivityKind kind, string name, int level, string? levelName, long levelTime, Params? parameters)
    {
        activityKind = kind.ToSnakeCaseString();
        eventName = name;
        this.level = level;
        this.levelName = levelName ?? "";
        this.levelTime = levelTime;
        this.parameters = parameters ?? Params.New();
        parameters?.ToJson();
        FillFields();
    }

    public sealed override void FillFields()
    {
        eventTimestamp = Utils.TimestampMicroseconds;
        eventOrder = ZandrelCore.Instance.eventOrder++;
        base.FillFields();
    }
}

/// <summary>Something was earned or spent.</summary>
public sealed class TransactionPayload(
    string name, int level, string? levelName, long levelTime, Params? parameters, string source, long amount, long remainAmount)
    : EventPayload(ActivityKind.Event, name, level, levelName, levelTime, parameters)
{
    public string source = source;
    public long amount = amount;
    public long remainAmount = remainAmount;
}

/// <summary>How well the game runs at the moment.</summary>
public sealed class DiagnosticPayload : EventPayload
{
    DiagnosticPayload(string name, Params parameters) : base(ActivityKind.Event, name, -1, "", 0, parameters) { }

    public static DiagnosticPayload New(string name)
    {
        var diagnostics = DiagnosticUtils.Instance;
        return new(name, Params.New().Set("fps", diagnostics.AverageFps).Set("memory_total", DiagnosticUtils.SystemMemorySize)
            .Set("memory_usage", diagnostics.MemoryUsage).Set("memory_usage_percentage", diagnostics.MemoryUsagePercentage));
    }
}
