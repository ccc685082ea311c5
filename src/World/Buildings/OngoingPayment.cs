namespace Quenvar.World;

/// <summary>Whether somebody pays at a place just now. Each place that takes money has one and tells it.</summary>
sealed class OngoingPayment
{
    static int s_count;

    bool _isOngoing;

    static OngoingPayment() => Statics.OnReset(() => (s_count, onAnyChanged) = (0, null));

    /// <summary>Raised when somebody begins to pay, wherever it is, and when nobody pays any more.</summary>
    public static event Action? onAnyChanged;

    /// <summary>Whether anybody pays for anything now.</summary>
    public static bool IsAny => s_count > 0;

    public void Set(bool isOngoing)
    {
        if (isOngoing == _isOngoing) return;
        _isOngoing = isOngoing;
        bool wasAny = IsAny;
        s_count += isOngoing ? 1 : -1;
        if (IsAny != wasAny) onAnyChanged.Raise();
    }
}
