namespace Quenvar.World;

/// <summary>Money that rattles for as long as somebody pays.</summary>
sealed class PayingSound
{
    const string SpendLoop = "money_spend";

    bool _isHeard;

    public void SetPlaying(bool isPaying)
    {
        if (isPaying == _isHeard) return;
        _isHeard = isPaying;
        if (isPaying) SoundManager.Instance.PlayLoopingSound(SpendLoop);
        else SoundManager.Instance.StopLoopingSound(SpendLoop);
    }
}
