namespace Quenvar.Engine;

/// <summary>What has to be worked out anew for an element.</summary>
[Flags]
enum UiPending
{
    None = 0,
    Place = 1,
    Arrange = 2,

    /// <summary>Children came, went, changed their order or were switched.</summary>
    Family = 4,

    /// <summary>Something has to be worked out for an element further down.</summary>
    Below = 8,
}

/// <summary>Works out places and sizes: only where something changed, from the top down, and at the latest when somebody reads them.</summary>
static class UiLayout
{
    /// <summary><see cref="Settle"/> as one object for everybody.</summary>
    public static readonly Action SettleAction = Settle;

    static readonly List<UiRect> PendingTops = [];
    static bool s_isRunning;
    static (int, int) s_screenSize;

    static UiLayout() => Statics.OnReset(() =>
    {
        PendingTops.Clear();
        s_isRunning = false;
        s_screenSize = default;
    });

    /// <summary>Notes an element without parent below which something has changed. Once is enough until the next run.</summary>
    public static void Add(UiRect top) => PendingTops.Add(top);

    /// <summary>Runs every pending layout. Costs nothing if there is none.</summary>
    public static void Settle()
    {
        if (s_isRunning) return;
        if (s_screenSize != (Screen.Width, Screen.Height))
        {
            s_screenSize = (Screen.Width, Screen.Height);
            UiCanvas.MarkScreenChanged();
        }
        if (PendingTops.Count == 0) return;
        s_isRunning = true;
        try
        {
            // The list may grow meanwhile.
            for (int i = 0; i < PendingTops.Count; i++) PendingTops[i].RunAsTop();
        }
        finally
        {
            foreach (var top in PendingTops) top.IsListed = false;
            PendingTops.Clear();
            s_isRunning = false;
        }
    }

    /// <summary>Where an object lies now. Reading it in the usual way would run the layout first.</summary>
    public static Vector3 ReadRawPosition(SceneObject element)
    {
        bool wasRunning = s_isRunning;
        s_isRunning = true;
        var position = element.LocalPosition;
        s_isRunning = wasRunning;
        return position;
    }
}
