/*
 * Turns a CoursePlan into a template that builds a whole level under one root and returns its
 * Level. The walker is built first, because the curtain, the finish platform and the level are all
 * tied to its run. The helpers share one set of coordinates: z runs along the lane from 0 to
 * CoursePlan.Length, and x is 0 in the middle. Materials for the panes and the larger meshes are
 * made once and shared by all levels.
 */
using Quenvar.Art.Town;

namespace Quenvar.Playthrough;

/// <summary>Builds levels out of their plans: a lane through a huge bath, with soap, gates, things in the way and steps at its end.</summary>
static class CourseBuilder
{
    const float WaterHeight = -0.5f;

    static readonly Material GainGlass = MakeGlass("Gain", 0x2FD08C), LossGlass = MakeGlass("Loss", 0xFF5E63),
        SpentGlass = MakeGlass("Spent", 0xA9B2CC);

    static readonly Material HoleMask = new("Hole") { Queue = Material.TransparentQueue, IsMask = true };

    static readonly MeshData
        Curb = Shape.Model(curb => curb.Paint(Palette.White).At(0, -0.15f, 0).Box(0.3f, 0.8f, CoursePlan.Length + 0.3f, 0.12f), stands: false),
        Pool = Shape.Model(pool => pool.Paint(0x3DBBE6, 0.5f).Tile(160, 260), stands: false);

    /// <param name="plan">What stands where.</param>
    /// <param name="events">Where all levels tell what becomes of them.</param>
    public static Template<Level> MakeTemplate(CoursePlan plan, LevelEvents events) => new(plan.Name, root =>
    {
        var run = CourseWalker.Build(root);
        if (plan.IsSlide) SlideCarriage.Carry(root, run);
        AddGround(root, plan.Colour);
        AddBath(root);
        AddCurtain(root, run.movement);
        for (int i = 0; i < CoursePlan.SoapCount; i++)
        {
            var (x, z) = CoursePlan.PlaceOfSoap(i);
            CourseProps.Soap.Create(root, soap => soap.Object.LocalPosition = new(x, 0.5f, z));
        }
        foreach (var pair in plan.Gates) AddGates(root, pair);
        foreach (var (z, hazard) in plan.Hazards) CourseProps.AddHazard(root, hazard, z);
        run.platform = FinishSteps.Build(root, CoursePlan.Length);
        root.Add<ObstacleManager>(it => it.dontDestroy = false);
        return root.Add<Level>(level =>
        {
            level.levelEvents = events;
            // The level exists only now, so the run built at the start gets its link to it last.
            run.level = level;
        });
    });

    static void AddGround(SceneObject root, uint colour)
    {
        // Must match the width of the Curb mesh. Half of it is added to half the lane, so the
        // curb's inner side meets the lane's edge.
        const float curbWidth = 0.3f;
        var middle = root.AddEmpty("Ground", new(0, 0, CoursePlan.Length / 2));
        middle.Add<WalkableFloor>(floor => floor.Size = new(CoursePlan.Width, CoursePlan.Length));
        // The floor is laid in three pieces, with "after" as the first row behind the plughole.
        // Only the middle piece is handed to the mask, so the rest of the floor stays visible.
        const int plughole = CoursePlan.PlugholeRow, after = plughole + CoursePlan.PlugholeRows;
        AddTiles(0, plughole);
        AddPlughole(root, AddTiles(plughole, after));
        AddTiles(after, 40);
        foreach (int side in Sides.Both)
            middle.Put(Curb, side * (CoursePlan.Width + curbWidth) / 2, 0, 0, name: "Curb");
        for (int i = 0; i < 3; i++) root.Put(FloorModels.Chevron, 0, 0, 1.6f + i * 1.1f, name: "Arrow").Tint(Palette.Clean);

        // Lays rows from "from" up to but not including "to", six tiles across. Tiles whose column
        // and row add up to an even number get the plain colour, the others a paler one. Floor
        // matters left of the middle: -0.5 becomes -1, where cutting off would give 0 and make the
        // two middle columns alike.
        SceneObject AddTiles(int from, int to) =>
            FloorModels.LayTiles(root, -CoursePlan.Width / 2, from * FloorModels.TileSize, 6, to - from, (x, z) =>
                (MathF.Floor(x / FloorModels.TileSize) + MathF.Floor(z / FloorModels.TileSize)) % 2 == 0
                    ? colour
                    : Palette.Mix(colour, Palette.White, 0.6f));
    }

    /// <summary>The mask keeps the floor from being drawn there, but not what lies deeper.</summary>
    static void AddPlughole(SceneObject root, SceneObject floor)
    {
        // Halved with 2f, as whole numbers would lose the half row: 3 rows give 1.5, not 1.
        var hole = root.AddEmpty("Plughole", new(0, 0, (CoursePlan.PlugholeRow + CoursePlan.PlugholeRows / 2f) * FloorModels.TileSize));
        hole.Put(CourseModels.Drain, name: "Drain");
        hole.Put(CourseModels.Hole, name: "Hole").SetMaterials(HoleMask);
        hole.Add<MaskObject>(mask => mask.ObjMasked = [floor]);
    }

    /// <summary>Foam along the lane, and farther out all that swims and flies.</summary>
    static void AddBath(SceneObject root)
    {
        root.Put(Pool, 0, WaterHeight, CoursePlan.Length, name: "Water");
        root.PutAt(TownModels.Duck, new(1.9f, WaterHeight, -3.3f), 200, 2, "Duck").Add<Hovering>(duck => duck.TiltDegrees = 5);
        // Seven pieces close the near end, from x = -3.9 to 3.9, in turn at z = -1.4 and -1.9.
        for (int i = 0; i < 7; i++) root.PutAt(CourseModels.Foam, new(i * 1.3f - 3.9f, WaterHeight, -1.4f - i % 2 * 0.5f), i * 50, 0.9f, "Foam");
        for (int i = 0; i < 48; i++)
        {
            // Even numbers go left (-1), odd ones right (1).
            int side = i % 2 * 2 - 1;
            float z = i * 1.9f - 8;
            // Remainders scatter the foam without chance, so each build looks the same. Here i * 7
            // % 3 runs through 0, 1, 2, which puts it 4.9, 5.2 or 5.5 from the middle.
            root.PutAt(CourseModels.Foam, new(side * (4.9f + i * 7 % 3 * 0.3f), WaterHeight, z), i * 40, 0.9f + i * 5 % 4 * 0.16f, "Foam");
            // The remainder is 0 to 8, so these float 8.5 to 16.5 from the middle, outside the
            // foam.
            var far = new Vector3(side * (8.5f + i * 37 % 9), WaterHeight, z);
            // Every third place has a duck, every third foam and every third a bubble, which hangs
            // 0 to 3 above the water.
            if (i % 3 == 1) root.PutAt(TownModels.Duck, far, i * 50, 2 + i % 4 * 0.6f, "Duck").Add<Hovering>(duck => duck.TiltDegrees = 5);
            else if (i % 3 == 2) root.PutAt(CourseModels.Foam, far, i * 40, 1 + i % 4 * 0.3f, "Foam");
            else
                root.PutAt(CourseModels.Bubble, far + Vector3.UnitY * (i % 4), 0, 0.6f + i % 5 * 0.25f, "Bubble")
                    .Add<Hovering>(bubble => bubble.BobHeight = 0.5f);
        }
    }

    static void AddCurtain(SceneObject root, PlayerMovement player)
    {
        var host = root.AddEmpty("Curtain", new(0, 0, CoursePlan.CurtainZ));
        host.Put(CourseModels.Rail, name: "Rail");
        host.Add<CurtainDoor>(door =>
        {
            door.player = player;
            door.sphereCollider = host.Add<SphereCollider>(it =>
            {
                it.Radius = CoursePlan.CurtainRadius;
                it.IsTrigger = true;
            });
            // Both halves use the same pleats; the right one is turned round to face the other
            // way.
            foreach (int side in Sides.Both)
                door.curtains.Add(host.AddEmpty("Half", new(side * 3.4f, 0, 0), new(0, side > 0 ? 180 : 0, 0)));
        });
        // The door keeps the two empty halves, and the pleats are hung beneath them once it is
        // built.
        foreach (var half in host.Find<CurtainDoor>()!.curtains) half.Put(CourseModels.Pleats);
    }

    static void AddGates(SceneObject root, GatePair pair)
    {
        // Both doors must exist before either can name the other as its neighbour.
        Door left = AddGate(root, -1, pair.Z, pair.Left), right = AddGate(root, 1, pair.Z, pair.Right);
        left.neighbourDoors = [right];
        right.neighbourDoors = [left];
    }

    static Door AddGate(SceneObject root, int side, float z, DoorItem item) => Scenes.Create("Gate", root, gate =>
    {
        const float unitLength = 0.01f;
        // A quarter of the width from the middle is the centre of each half lane: a width of 6
        // would give -1.5 and 1.5.
        gate.LocalPosition = new(side * CoursePlan.Width / 4, 0, z);
        // Only Negative gets a red rim; any other type is green.
        gate.Put(CourseModels.Gate, name: "Frame").SetMaterials(item.type == DoorType.Negative ? MakeRim(Palette.Red) : MakeRim(Palette.Green));
        var pane = gate.Put(CourseModels.Pane, name: "Pane");
        var sign = gate.AddEmpty("Sign", new(0, CourseModels.GateHeight / 2 + 0.1f, -0.12f), new(0, 180, 0)).Add<WorldPanel>(panel =>
        {
            panel.Size = new(300, 240);
            panel.UnitLength = unitLength;
        });
        // Reaches from the floor to a height of 2. As a trigger it notices the walker without
        // stopping him.
        gate.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, 1, 0);
            box.Size = new(CourseModels.GateWidth, 2, 0.3f);
            box.IsTrigger = true;
        });
        var door = gate.Add<Door>(it =>
        {
            it.doorItem = item;
            it.objRenderer = pane.Find<MeshView>()!;
            it.positiveMaterial = GainGlass;
            it.negativeMaterial = LossGlass;
            it.neutralMaterial = SpentGlass;
            it.operationText = Elements.AddText(sign.Content, "", Style.Outlined(130, Style.Ink, 0.09f, 0.05f)).Fill(0, 50);
            it.titleText = Elements.AddText(sign.Content, "", Style.Outlined(44, Style.Ink)).AtFoot(0, 60);
        });
        // Comes last, since the texts are created empty and the pane, materials and item must be
        // set before they can be shown.
        door.UpdateVisuals();
        return door;
    });

    static Material MakeRim(uint colour) => new("Gate") { Colour = colour };

    static Material MakeGlass(string name, uint colour) =>
        new(name) { Colour = ((Rgba)colour).WithOpacity(0.62f), Queue = Material.TransparentQueue };
}
