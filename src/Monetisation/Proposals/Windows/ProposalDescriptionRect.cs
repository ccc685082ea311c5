namespace _Game.Scripts;

/// <summary>One line of a proposal: an icon and a text. Lent out by a pool to the window's layout.</summary>
public sealed class ProposalDescriptionRect : Component
{
    const float PopSeconds = 0.35f, FirstDelay = 0.15f, NextDelay = 0.1f, IconWidth = 130, SideMargin = 24;

    public UiImage icon = null!;
    public UiText description = null!;
    public UiRect rectTransform = null!;
    public UiGraphic[] canvasRenderers = [];

    UIColorDarker? _uiColorDarker;

    public void OnSpawned(UIColorDarker darker)
    {
        _uiColorDarker = darker;
        darker.AddCanvasRenderers(canvasRenderers);
    }

    public void OnDespawned()
    {
        if (_uiColorDarker) _uiColorDarker.RemoveCanvasRenderers(canvasRenderers);
    }

    /// <summary>Shows icon and text. Without an icon the text has the whole line.</summary>
    public void SetDescription(Picture? sprite, string text, float size)
    {
        icon.Object.Active = sprite is not null;
        icon.Picture = sprite;
        icon.Place(Anchor.Left, IconWidth / 2 + SideMargin / 2, 0, size, size);
        description.Text = text;
        description.Alignment = sprite is null ? TextAlignment.Centre : TextAlignment.Left;
        description.Fill(sprite is null ? SideMargin : IconWidth + SideMargin, 0, SideMargin);
    }

    public Tween TweenOpen(int index)
    {
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.Zero;
        return Object.ScaleTo(1, PopSeconds).Ease(Ease.OutBack).Delay(FirstDelay + NextDelay * index).InRealTime();
    }
}
