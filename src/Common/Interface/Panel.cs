namespace _Game.Scripts;

/// <summary>A screen that is there or not. Its owner shows and hides it; it finds the panels around it on its first frame.</summary>
public class Panel : Component
{
    public Panel? parent;
    public Panel[] children = [];

    public virtual void Display() => Object.Active = true;

    public virtual void Hide() => Object.Active = false;

    protected override void OnStart()
    {
        parent = Object.Parent ? Object.Parent.Find<Panel>() : null;
        var found = new List<Panel>();
        foreach (var child in Object.Children)
        {
            var panel = child.Find<Panel>();
            if (panel) found.Add(panel);
        }
        children = [.. found];
    }
}
