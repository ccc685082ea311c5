namespace _Game.Scripts;

/// <summary>
/// Comes for a moment with every key that is taken, and says how many there are of those that the club costs. The club resolves it.
/// </summary>
public sealed class NitroClubProgressBar : Component
{
    const float FadeSeconds = 0.35f, FillSeconds = 0.8f, MinFillShare = 0.1f;

    /// <summary>How many keys that come one after the other keep the bar on the screen. It goes then, whatever comes meanwhile.</summary>
    const int MaxFills = 8;

    static readonly Wait ShownWait = Wait.Seconds(1.2f);

    public UiGroup canvasGroup = null!;
    public UiText fillText = null!;
    public UiImage progressBar = null!;
    public Currency nitroKeyCurrency = null!;

    /// <summary>How many keys the club costs.</summary>
    public int targetCount;

    NitroClub _nitroClub = null!;

    /// <summary>How many keys the player holds or has paid.</summary>
    int _currentCount;

    float _passedFillSeconds;
    bool _isActive;

    public event Action? onKeyCollected;

    public void Resolve(NitroClub club)
    {
        _nitroClub = club;
        canvasGroup.Object.Active = false;
        canvasGroup.Alpha = 0;
        foreach (var cost in club.paymentHolder.UnlockCost)
            if (cost.currencyID == nitroKeyCurrency.id) targetCount = cost.amount;
        _currentCount = club.OwnedKeys;
    }

    public void AddKey(Vector3 position)
    {
        _nitroClub.OnKeyCollected();
        _currentCount++;
        SoundManager.Instance.PlaySound(SoundType.KeyCollect);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact);
        onKeyCollected.Raise();
        _passedFillSeconds = 0;
        SetFillText(_currentCount);
        if (_isActive) return;
        Activate();
        StartRoutine(Fill());
    }

    public void SetFillText(int count) => fillText.Text = $"{count}/{targetCount}";

    public void Activate()
    {
        _isActive = true;
        Tweens.Kill(canvasGroup);
        canvasGroup.Object.Active = true;
        canvasGroup.FadeTo(1, FadeSeconds);
    }

    public void Deactivate()
    {
        _isActive = false;
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(() => canvasGroup.Object.Active = false);
    }

    /// <summary>Fills the bar up. A key that comes meanwhile is filled in after the pause.</summary>
    IEnumerator Fill()
    {
        for (int fills = 0; fills < MaxFills && _passedFillSeconds < FillSeconds; fills++)
        {
            while (_passedFillSeconds < FillSeconds)
            {
                _passedFillSeconds += Clock.Delta;
                float keys = _currentCount - 1 + Math.Clamp(_passedFillSeconds / FillSeconds, 0, 1);
                progressBar.FillShare = MinFillShare + (1 - MinFillShare) * Math.Clamp(keys / targetCount, 0, 1);
                yield return null;
            }
            yield return ShownWait;
        }
        Deactivate();
    }
}
