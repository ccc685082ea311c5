namespace Quenvar.World;

/// <summary>Money that rattles for as long as somebody pays.</summary>
sealed class PayingSound
{
    const string SpendLoop = "money_spend";

    static int s_playingCount;

    bool _isHeard;

    static PayingSound() => Statics.OnReset(() => s_playingCount = 0);

    /// <summary>Whether anybody pays for anything now.</summary>
    public static bool IsAnyHeard => s_playingCount > 0;

    public void SetPlaying(bool isPaying)
    {
        if (isPaying == _isHeard) return;
        _isHeard = isPaying;
        s_playingCount += isPaying ? 1 : -1;
        if (isPaying) SoundManager.Instance.PlayLoopingSound(SpendLoop);
        else SoundManager.Instance.StopLoopingSound(SpendLoop);
    }
}
