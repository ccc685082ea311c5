namespace Quenvar.SceneBuilders;

/// <summary>Makes money that lies about, and what lets it jump to the player.</summary>
static class LooseMoneyProps
{
    const float Diameter = 1;

    static readonly int Layer = PhysicsLayers.GetOrAdd("PickUp");

    public static Template<PickableResourceItem> MakeNoteTemplate(Currency currency) => new("Pick-up", made =>
    {
        made.Layer = Layer;
        made.Put(MoneyModels.Medium.PlainModel, yawDegrees: 20, scale: 0.75f, name: "Notes");
        made.Add<SphereCollider>(it =>
        {
            it.Radius = Diameter / 2;
            it.IsTrigger = true;
        });
        return made.Add<PickableResourceItem>(it => it.currency = currency);
    });

    /// <summary>Lets the player pick up such money. For businesses where some lies about.</summary>
    public static void AddPicker(SceneObject holder) => holder.Add<ResourceItemPicker>(it => it.targetMask = 1 << Layer);
}
