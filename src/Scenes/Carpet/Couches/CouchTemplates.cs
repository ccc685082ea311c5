/*
 * Turns an empty scene object into a couch that can be cleaned, with its model, trigger box,
 * spots, progress bars, particles and light. Each template passes Make a couch type and a number
 * of seats. The column count that follows from the seats sets the width of the trigger, the spread
 * of the spots and the size of gleam and light, so these stay in step. The view comes first, since
 * the foam handler and the shader updater share it.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Makes the couches that come to be cleaned.</summary>
static class CouchTemplates
{
    const float BarHeight = 1.75f;

    /// <summary>Distance before the road from which machines reach a couch. It ends behind their stands, which would take them back.</summary>
    const float Reach = 0.7f;

    static readonly ParticleLook Glitter =
        ParticleLooks.Gleam with { Size = 0.34f, LifeSeconds = 1, Speed = 1.2f, ScatterSpeed = 0.5f, Gravity = 0.8f };

    /// <summary>All couches. The first one is that of the tutorial.</summary>
    public static readonly Template<Couch>[] All =
    [
        new("Single couch", made => Make<SingleCouch>(made, 1)), new("Double couch", made => Make<DoubleCouch>(made, 2)),
        new("Triple couch", made => Make<TripleCouch>(made, 3)),
    ];

    static Couch Make<T>(SceneObject made, int seats) where T : Couch, new()
    {
        var view = CouchView.Build(made, seats);
        int columns = CouchView.CountColumns(seats);
        float width = columns * CouchView.CellSize, depth = CouchView.RowCount * CouchView.CellSize, front = CouchRoadView.Depth / 2 + Reach;
        made.Add<BoxCollider>(box =>
        {
            // In z the box runs from -front to depth / 2, further towards the machines than to the
            // back. With a depth of 3 and a front of 2, the size is 3.5 and the centre -0.25.
            box.Centre = new(0, 0.5f - CouchRoadView.TopHeight, (depth / 2 - front) / 2);
            box.Size = new(width, 1, depth / 2 + front);
            box.IsTrigger = true;
        });
        return made.Add<T>(couch =>
        {
            couch.squareWidth = couch.squareHeight = CouchView.CellSize;
            // Spots are listed row by row, with columns centred on the couch: four columns lie at
            // -1.5, -0.5, 0.5 and 1.5 cells.
            couch.cleanableSpots =
            [
                .. from row in Enumerable.Range(0, CouchView.RowCount)
                from column in Enumerable.Range(0, columns)
                select new CouchCleanableSpot { position = GetSpotPlace(row, column - (columns - 1) / 2f) },
            ];
            couch.couchFoamHandler = new() { couchView = view, wateredParticleSystem = CouchMachineModelBuilder.AddBurst(made) };
            couch.couchShaderUpdater = new() { couchView = view };
            couch.foamingProgressUI = ProgressBarProps.AddBar(made, new(0, BarHeight, 0), Style.Yellow);
            // Shares its place with the foaming bar, so the two would overlap if shown together.
            couch.wateringProgressUI = ProgressBarProps.AddBar(made, new(0, BarHeight, 0), Style.Blue);
            couch.dirtParticle = made.AddEmpty("Dust", new(0, 0.5f, 0)).AddStream(CarpetStationBuilder.Smell, 3);
            couch.glitterParticle = made.AddEmpty("Gleam", new(0, 0.6f, 0)).AddStream(Glitter with { Radius = width / 2 }, 12);
            couch.glitterParticle.StartCount = columns * 4;
            var light = made.AddEmpty("Light", new(0, 0.03f, 0), new(90, 0, 0));
            light.LocalScale = new(width + 0.5f, depth + 0.3f, 1);
            couch.spriteRenderer = light.Add<RoundedSquare>();
            couch.gradient = (Rgba.White, 0xFFE27A);
        });
    }

    /// <summary>The place of a spot to clean. Those of the last row lie on the back of the couch.</summary>
    static Vector3 GetSpotPlace(int row, float columnsFromMiddle)
    {
        const float seatHeight = 0.6f, backHeight = 1;
        bool isOnBack = row == CouchView.RowCount - 1;
        // Row 1 lies at z 0, so the spots are centred in depth just as long as there are three
        // rows.
        return new(columnsFromMiddle * CouchView.CellSize, isOnBack ? backHeight : seatHeight, (row - 1) * CouchView.CellSize);
    }
}
