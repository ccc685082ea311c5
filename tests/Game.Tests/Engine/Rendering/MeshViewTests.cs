/*
 * Tests how mesh views become entries in a DrawList: their bounds, colours, drawing order and end.
 * AddCube makes views that share one mesh, and Gather refreshes the shared drawing data and then
 * fills the list as seen from a fixed viewpoint. The tests read the list back through
 * GatherColours and PlacesOf, which recognise views by where they stand.
 */
namespace Quenvar.Tests;

public sealed class MeshViewTests : IDisposable
{
    static readonly MeshData Cube = new Shape().Paint(0xFFFFFF, isDyed: true).Box(2, 2, 2).Build();

    readonly HeadlessWorld _world = new();
    readonly DrawList _list = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Bounds_are_right_as_soon_as_the_view_exists()
    {
        var view = AddCube(new(3, 1, 0));
        view.Object.EulerAngles = new(0, 90, 0);
        view.Object.LocalScale = new(1, 1, 2);
        // Scaling makes the cube 4 long along its own z, and the turn by 90 degrees lays that
        // length along x.
        Assert.Equal(Box.Around(new(3, 1, 0), new(4, 2, 2)).Size, view.WorldBounds.Size, IsNear);
        Assert.Equal(new(3, 1, 0), view.WorldBounds.Centre, IsNear);
    }

    [Fact]
    public void Changing_one_view_leaves_the_others_alone_and_changing_their_material_reaches_both()
    {
        var paint = new Material("paint") { Colour = 0x0000FF };
        MeshView left = AddCube(new(-2, 0, 0), paint), right = AddCube(new(2, 0, 0), paint), own = AddCube(new(0, 0, 0), paint);
        left.Override("_Color", (Rgba)0xFF0000);
        own.GetOwnMaterial().Colour = 0xFFFF00;
        // The order is that of the places along x: left at -2, own at 0, right at 2. The override
        // and the own material each change one view and leave the shared material as it was.
        Assert.Equal([0xFF0000, 0xFFFF00, 0x0000FF], GatherColours());

        paint.Colour = 0x00FF00;
        // Only the right view still takes its colour from the shared material.
        Assert.Equal([0xFF0000, 0xFFFF00, 0x00FF00], GatherColours());

        right.Enabled = false;
        Assert.Equal([0xFF0000, 0xFFFF00], GatherColours());
    }

    /// <summary>A mask only hides what comes after it, and glass must not hide what lies behind it.</summary>
    [Fact]
    public void Transparent_meshes_are_drawn_last_and_from_back_to_front()
    {
        MeshView[] all = [.. Enumerable.Range(0, 4).Select(i => AddCube(new(0, 0, i * 2), new("")))];
        // Gathers once with the queues as they were, so that the change below has to be noticed in
        // a list already in use.
        Gather();
        foreach (var (i, queue) in new[] { (0, 3000), (2, 3000), (1, 3002) }) all[i].Material!.Queue = queue;
        Gather();
        Assert.Equal([6], PlacesOf(_list.Solid));
        // Within queue 3000 the farther cube, at z = 4, comes before the one at 0. The one at 2
        // stands between them but is last, because its queue is higher: the queue goes before the
        // distance.
        Assert.Equal([4, 0, 2], PlacesOf(_list.Late));
    }

    /// <summary>Or memory grows with every door that the player goes through.</summary>
    [Fact]
    public void Models_go_with_the_scene_that_made_them()
    {
        var own = new Shape().Box(1, 1, 1).Build();
        _world.Load(_ =>
        {
            // A mesh of its own, since the shared cube could still be in use elsewhere.
            AddCube(default).Mesh = own;
            return [];
        });
        Assert.Contains(MeshGroup.All, group => group.Mesh == own);
        _world.Load(_ => []);
        Assert.DoesNotContain(MeshGroup.All, group => group.Mesh == own);
    }

    static MeshView AddCube(Vector3 place, Material? material = null) =>
        Scenes.Create("cube", null, o => o.Position = place).Add<MeshView>(view =>
        {
            view.Mesh = Cube;
            view.Material = material;
        });

    void Gather()
    {
        // Has to come first, so that changes to views and materials since the last time reach the
        // list.
        DrawList.Refresh();
        _list.Gather(new ViewPoint(new(0, 30, -30), Angles.ToQuaternion(new(45, 0, 0))).Through(0.5f), Lighting.Current.SunDirection, 0);
    }

    /// <summary>What the picture shows, from left to right.</summary>
    int[] GatherColours()
    {
        Gather();
        // A.W holds the place along x, as C.W below holds that along z. The colour is packed as
        // 0xRRGGBB to compare with the literals.
        return [.. _list.Instances.ToArray().OrderBy(shown => shown.A.W).Select(shown => shown.Main.R << 16 | shown.Main.G << 8 | shown.Main.B)];
    }

    float[] PlacesOf(ReadOnlySpan<DrawRun> runs) =>
        [.. runs.ToArray().SelectMany(run => _list.Instances.Slice(run.First, run.Count).ToArray()).Select(shown => shown.C.W)];

    static bool IsNear(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;
}
