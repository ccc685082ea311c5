namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>The definition of something that can be bought, hired or carried. Shared by all that use it; the rows stand in Content.</summary>
public abstract class IdleItem
{
    /// <summary>Key in saves, configuration and analytics.</summary>
    public string id = "";

    public string title = "";
    public Picture? icon;
    public Picture? secondIcon;

    public override string ToString() => id;
}
