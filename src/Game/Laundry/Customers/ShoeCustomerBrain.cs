namespace _Game.Scripts;

/// <summary>A customer of the shoe room, who brings as many pairs as the scene says.</summary>
public sealed class ShoeCustomerBrain : LaundryCustomerBrain, IEditorPanelSetter, IEditorPanelGetter
{
    public int minCapacity = 4, maxCapacity = 7;

    public override void UpdateStackerMinMaxCapacity() => Fill();

    public void SetEditorPanelValues(EditorPanel panel)
    {
        if (panel.shoeCustomerMinShoe.Value < 0.1f) panel.shoeCustomerMinShoe.SetInitialValue(minCapacity);
        if (panel.shoeCustomerMaxShoe.Value < 0.1f) panel.shoeCustomerMaxShoe.SetInitialValue(maxCapacity);
    }

    public void GetEditorPanelValues(EditorPanel panel)
    {
        var (least, most) = (panel.shoeCustomerMinShoe, panel.shoeCustomerMaxShoe);
        if (!least.HasChanged && !most.HasChanged) return;
        maxCapacity = (int)most.Value is > 0 and var upper ? upper : 4;
        minCapacity = (int)least.Value is > 0 and var lower ? lower : 6;
        // Whoever has handed in shoes waits for as many as he brought.
        if (!CustomerStacker.IsHolding) return;
        Fill();
        CustomerStacker.CollectInStart();
    }

    void Fill() => FillStacker(Math.Min(minCapacity, maxCapacity), Math.Max(minCapacity, maxCapacity));
}
