namespace _Game.Scripts.BuildingSystem;

/// <summary>A padlock and a word over something that can't be bought yet. Comes from the pool; whoever hung it up takes it away.</summary>
public sealed class LockGroup : Component
{
    const float PopSeconds = 0.35f;

    public UiText text = null!;
    public UiRect textRect = null!, lockRect = null!;

    /// <summary>What all locks say: the names of what comes first.</summary>
    public static string Advise(params IEnumerable<string> titles) => $"First: {string.Join(" and ", titles)}";

    /// <summary>Hangs a lock over something. Whoever hangs it up also opens it.</summary>
    public static LockGroup Hang(SceneObject host, LockGroupSettings settings)
    {
        var hanging = Pool.Take(settings.template, host);
        hanging.ApplyLockGroupSettings(settings);
        hanging.SetOpen();
        return hanging;
    }

    /// <summary>Hangs a lock over what a building sells, until that is on offer.</summary>
    public static LockGroup HangFor(IBuilding building, SceneObject host, LockGroupSettings settings)
    {
        var hanging = Hang(host, settings);
        building.onSetAvailable.Add(Close);
        return hanging;

        void Close()
        {
            building.onSetAvailable.Remove(Close);
            hanging.TweenClose();
        }
    }

    public void ApplyLockGroupSettings(LockGroupSettings settings)
    {
        text.Text = settings.text;
        text.TypeSize = settings.textSize;
        textRect.AnchoredPosition = settings.textAnchoredPosition;
        textRect.Size = settings.textRectSize;
        lockRect.AnchoredPosition = settings.lockAnchoredPosition;
        lockRect.Size = settings.lockRectSize;
    }

    public void SetOpen() => SetShown(true);

    public void SetClose() => SetShown(false);

    public void TweenOpen()
    {
        SetShown(true);
        this.ScaleTo(1, PopSeconds).From(Vector3.Zero);
    }

    public void TweenClose()
    {
        Tweens.Kill(Object);
        this.ScaleTo(0, PopSeconds).OnComplete(() => Object.Active = false);
    }

    void SetShown(bool isShown)
    {
        Tweens.Kill(Object);
        Object.LocalScale = new(isShown ? 1 : 0);
        Object.Active = isShown;
    }
}
