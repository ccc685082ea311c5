namespace Quenvar.Art.Laundry;

/// <summary>The cash desk, 2.8 long. Customers stand at its +z side, the cashier behind it. Whoever takes money calls <see cref="Ring"/>.</summary>
public sealed class CashDeskView : Component
{
    public const float Width = 2.8f, Depth = 1.1f, TopHeight = 1.02f;

    const float DrawerReach = 0.24f, ClosedDrawerZ = 0.08f;

    static readonly MeshData Desk = Shape.Model(desk => desk
        .Paint(Palette.Clean).At(0, 0.46f, 0).Box(Width - 0.22f, 0.92f, Depth - 0.24f, 0.12f) // desk
        .Paint(Palette.White).At(0, 0.28f, 0).Box(Width - 0.18f, 0.14f, Depth - 0.2f, 0.05f) // stripe
        .Paint(Palette.Cream).At(0, TopHeight - 0.07f, 0).Box(Width, 0.14f, Depth, 0.07f) // top
        .Paint(Palette.White).At(-0.35f, TopHeight + 0.015f, 0.1f).Box(1.2f, 0.03f, 0.66f, 0.015f) // mat for the parcels
        .Paint(Palette.CleanSoft).At(-0.35f, TopHeight + 0.025f, 0.1f).Box(1.08f, 0.03f, 0.54f, 0.015f));

    static readonly MeshData Register = Shape.Model(register => register
        .Paint(Palette.Ink).Box(0.62f, 0.22f, 0.6f, 0.07f) // housing
        .Paint(Palette.White).At(0, 0.13f, -0.14f, 0, -0.3f).Box(0.48f, 0.06f, 0.26f, 0.03f) // keys
        .Paint(Palette.Ink).At(0, 0.36f, 0.14f, 0, 0.35f).Box(0.64f, 0.42f, 0.09f, 0.05f) // screen
        .Paint(0x8DF0C0, glow: 0.3f).At(0, 0.375f, 0.087f, 0, 0.35f).Box(0.54f, 0.32f, 0.03f, 0.015f)
        .Paint(0xDDE4F5).At(0, 0.36f, 0.2f, 0, 0.35f).Box(0.34f, 0.12f, 0.02f, 0.01f), stands: false); // price, which faces the customer

    static readonly MeshData Drawer = Shape.Model(drawer => drawer
        .Paint(Palette.Metal).Box(0.54f, 0.12f, 0.4f, 0.03f)
        .Paint(0x4CC26B).At(0, 0.05f, 0).Box(0.4f, 0.06f, 0.28f, 0.02f), stands: false); // notes

    static readonly MeshData Bell = Shape.Model(bell => bell
        .Paint(Palette.Ink).At(0, 0.02f, 0).Cylinder(0.19f, 0.04f)
        .Paint(Palette.Yellow, 0.6f).At(0, 0.06f, 0).Lathe((0, 0.14f), (0.09f, 0.12f), (0.15f, 0.04f), (0.16f, -0.02f))
        .At(0, 0.22f, 0).Ball(0.035f), stands: false);

    SceneObject _drawer = null!, _bell = null!;

    public static CashDeskView Build(SceneObject host)
    {
        host.Put(Desk, name: "Desk");
        return host.Add<CashDeskView>(desk =>
        {
            var register = host.Put(Register, 0.85f, TopHeight + 0.11f, -0.05f, -12, name: "Register");
            desk._drawer = register.Put(Drawer, 0, -0.02f, ClosedDrawerZ, name: "Drawer");
            desk._bell = host.Put(Bell, -1.16f, TopHeight, 0.2f, name: "Bell");
        });
    }

    /// <summary>Lets the drawer jump out and in again, and the bell hop.</summary>
    public void Ring()
    {
        if (Tweens.HasAny(_drawer)) return;
        _drawer.LocalMoveZTo(ClosedDrawerZ - DrawerReach, 0.14f).Ease(Ease.OutBack).Loops(2, LoopKind.Yoyo);
        Tweens.Complete(_bell); // or it would grow with each ring
        _bell.PunchScale(new(0.25f, -0.2f, 0.25f), 0.35f, 4);
    }
}
