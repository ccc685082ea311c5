namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>What a zone shows. Filled by whoever builds the zone; parts that a zone doesn't need stay empty.</summary>
public sealed class ZoneUI
{
    /// <summary>Whether the bar slides in and turns to the camera, or lies still on the floor.</summary>
    public enum Type { AutoMove, Grounded }

    public Type type;

    /// <summary>All that shows while the zone can be used. The bar of a waiting zone slides and turns together with it.</summary>
    public SceneObject? contentGroup;

    /// <summary>The whole bar: hidden while there is nothing to show.</summary>
    public SceneObject? barGroup;

    public SceneObject? currencyContainer, rewardContainer;
    public UiImage? fillBarImage, iconImage;
    public UiText? costText, titleText, rewardText;

    /// <summary>What shows instead of the content while the building isn't on offer.</summary>
    public SceneObject? lockGroup;

    public UiText? lockText;

    public void SetProgressBar(float progress)
    {
        if (!fillBarImage) return;
        Tweens.Kill(fillBarImage);
        fillBarImage.FillShare = progress;
        if (barGroup) barGroup.Active = progress > 0;
    }

    public Tween TweenProgressBar(float progress, float seconds)
    {
        if (!fillBarImage) return default;
        Tweens.Kill(fillBarImage);
        if (barGroup) barGroup.Active = progress > 0;
        return fillBarImage.FillTo(progress, seconds);
    }

    public void SetIcon(Picture? icon)
    {
        if (icon is not null && iconImage) iconImage.Picture = icon;
    }

    public void SetCostText(string text) => Write(costText, text);

    public void SetRewardText(string text) => Write(rewardText, text);

    public void SetTitleText(string text)
    {
        if (text != "") Write(titleText, text);
    }

    public void SetLockTitleText(string text)
    {
        if (text != "") Write(lockText, text);
    }

    static void Write(UiText? element, string text)
    {
        if (element) element.Text = text;
    }
}
