namespace _Game.Scripts;

/// <summary>A column that lines its children up once, on its first frame, and leaves them to others from then on.</summary>
public sealed class ReverseVerticalGroup : UiColumn
{
    protected override void OnCreate()
    {
        base.OnCreate();
        IsFrozen = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        ArrangeNow();
    }
}
