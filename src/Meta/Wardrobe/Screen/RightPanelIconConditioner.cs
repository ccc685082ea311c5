namespace _Game.Scripts;

/// <summary>Shows on the buttons of the two colours the character who has them.</summary>
public sealed class RightPanelIconConditioner
{
    public readonly List<RightPanelIconContainer> containers = [];

    public void ChangeRightPanelStates(bool isDressable)
    {
        foreach (var container in containers) container.icon1.Picture = (isDressable ? container.sprite1 : container.sprite2).icon;
    }
}

/// <summary>A picture with one look for those who can be dressed and one for all others.</summary>
public sealed record RightPanelIconContainer(UiImage icon1, WardrobeItem sprite1, WardrobeItem sprite2);
