namespace _Game.Scripts;

/// <summary>A card with one prize, which its popup moves along the strip.</summary>
public sealed class MysteryRewardUI : Component
{
    public MysteryRewardItem currentMysteryRewardItem { get; private set; } = null!;
    public UiImage icon = null!, bg = null!;
    public UiText valueText = null!;

    Tween _move;

    public UiRect Rect => bg.Rect;

    /// <param name="colour">Colour of the card.</param>
    /// <param name="item">The prize that the card shows.</param>
    public void SetProps(Rgba colour, MysteryRewardItem item)
    {
        currentMysteryRewardItem = item;
        bg.Box = bg.Box!.Value with { Top = Rgba.Blend(Rgba.White, colour, 0.25f), Bottom = Rgba.Blend(Rgba.White, colour, 0.75f), Edge = colour };
        icon.Picture = IapController.Instance.GetIcon(item.RewardType, item.ItemLevel, hasColouredGround: item.RewardType == RewardType.Money);
        string amount = item.Value.ToKiloFormat();
        valueText.Text = item.RewardType switch
        {
            RewardType.Money => Currency.Write(amount),
            RewardType.Diamond => $"{amount}\n{"Diamond".Plural(item.Value)}",
            RewardType.Ticket => $"{amount}\n{"Ticket".Plural(item.Value)}",
            RewardType.SuperWorker => "Super Worker",
            RewardType.Hoverboard => "Hoverboard",
            RewardType.Broom => "Broom",
            RewardType.FlyingCarpet => "Flying Carpet",
            RewardType.Bundle => "Premium Character",
            _ => amount,
        };
    }

    /// <summary>Moves the card to another place: from where it is seen now, or at once.</summary>
    /// <param name="target">The new place, to which the card then belongs.</param>
    /// <param name="seconds">Seconds of real time.</param>
    /// <param name="stopOffset">Where the card comes to rest, from the middle of the place.</param>
    /// <param name="onComplete">Called at the end, but not if the way is cut short.</param>
    /// <param name="withoutAnimation">Whether the card jumps into the middle of the place.</param>
    public void Spin(MysteryRewardUIContainer target, float seconds, Vector2 stopOffset, Action? onComplete = null, bool withoutAnimation = false)
    {
        _move.Kill();
        Object.SetParent(target.Object);
        target.mysteryRewardUI = this;
        if (withoutAnimation)
        {
            Rect.AnchoredPosition = Vector2.Zero;
            return;
        }
        _move = Rect.AnchoredMoveTo(stopOffset, seconds).Ease(Ease.Linear).InRealTime();
        if (onComplete is not null) _move.OnComplete(onComplete);
    }

    /// <summary>Ends the card's way at once.</summary>
    public void Arrive() => _move.Complete();

    protected override void OnDisable() => _move.Kill();
}
