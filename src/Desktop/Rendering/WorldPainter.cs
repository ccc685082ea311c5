/*
 * Renders one frame in passes that depend on each other's order. Draw first brings the shadow maps
 * up to date, then fills the smoothing target with solid runs and after them blended ones, and
 * last shows that target in the window. The draw list decides what is drawn; its runs are index
 * ranges into the one instance buffer, so the list must be sent before its runs are drawn.
 * Shaders, shadow maps and smoothing target that depend on the quality are replaced together when
 * Quality is set.
 */
namespace Quenvar.Desktop;

/// <summary>Draws the world as the present view point sees it: shadows, solid things, marks on the floor, and last what shows through.</summary>
sealed class WorldPainter : IDisposable
{
    /// <summary>
    /// The last two count draw calls, not triangles: shadow passes ask for an early flush more
    /// often than the solid pass.
    /// </summary>
    const int CullFront = 0, CullBack = 1, SolidCallsBetweenFlushes = 40, ShadowCallsBetweenFlushes = 12;

    readonly DrawList _drawList = new();
    readonly InstanceBuffer _instances = new();
    readonly GpuCache<MeshData, GpuModel> _models = new(static mesh => new(mesh), static model => model.Dispose());
    readonly SurfaceTextures _surfaces = new();
    readonly ShaderProgram _depthShader = new(Shaders.DepthVertex, Shaders.NoPixel),
        _contactShader = new(Shaders.ContactVertex, Shaders.ContactPixel),
        _lineShader = new(Shaders.LineVertex, Shaders.LinePixel), _sparkShader = new(Shaders.SparkVertex, Shaders.SparkPixel);
    /// <summary>
    /// Null only until the constructor sets Quality, whose setter fills these and the three fields
    /// below.
    /// </summary>
    ShaderProgram _litShader = null!, _pavedShader = null!, _paintedShader = null!, _markShader = null!;
    ShadowMap _shadows = null!;
    SmoothingTarget _smoothingTarget = null!;
    RenderQuality _quality = null!;

    static WorldPainter() => NativeHeap.KeepFreedMemory();

    public WorldPainter(RenderQuality quality) => Quality = quality;

    /// <summary>
    /// What the picture costs. Setting it makes new shaders and shadow maps: for the start of the program and the settings, not for play.
    /// </summary>
    public RenderQuality Quality
    {
        get => _quality;
        set
        {
            if (value == _quality) return;
            // Must run before _quality changes: a null there tells it that nothing has been made
            // yet.
            DisposeQuality();
            _quality = value;
            // The sample count goes into the shader's source, so another count needs new shaders.
            _litShader = new(Shaders.LitVertex, Shaders.LitPixel(value.ShadowSamples));
            _pavedShader = new(Shaders.PavedVertex, Shaders.PavedPixel(value.ShadowSamples));
            _paintedShader = new(Shaders.PaintedVertex, Shaders.PaintedPixel(value.ShadowSamples));
            _markShader = new(Shaders.MarkVertex, Shaders.MarkPixel(value.ShadowSamples));
            _shadows = new(value.ShadowMapHeight);
            _smoothingTarget = new(value.PixelScale);
        }
    }

    /// <inheritdoc cref="IHost.TextureHalvings"/>
    public int TextureHalvings { get; set; }

    /// <summary>
    /// Raised when the canvases that stand in the world are to be drawn. They share its depth; blending is on, culling off, and nothing writes depth.
    /// </summary>
    public event Action<Lens>? DrawingPanels;

    /// <summary>Triangles of solid models in the last picture.</summary>
    public int Triangles => _drawList.TriangleCount;

    /// <summary>Fills the window with the world. Call between BeginDrawing and EndDrawing, before anything flat.</summary>
    public void Draw(int width, int height)
    {
        var (lens, light) = (ViewPoint.Current.Through(width / (float)height), Lighting.Current);
        // Sends what raylib has batched so far, or it would be drawn under the state set below.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        DrawShadows(lens, light);
        _smoothingTarget.Begin(width, height);
        // Clears the target bound by Begin, so it has to follow it; where nothing is drawn, the
        // air colour stays.
        Raylib.ClearBackground(new Color(light.AirColour.R, light.AirColour.G, light.AirColour.B, (byte)255));
        Rlgl.SetCullFace(CullFront);
        SetLight(lens, light);
        DrawSolid();
        DrawBlended(lens);
        Rlgl.SetCullFace(CullBack);
        Rlgl.DisableDepthTest();
        _smoothingTarget.Show(width, height);
        Rlgl.EnableColorBlend();
        // Unbinds what was used here, so that raylib's own flat drawing does not run into it.
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        _models.Tidy();
        _surfaces.Tidy();
    }

    public void Dispose()
    {
        DisposeQuality();
        foreach (IDisposable part in new IDisposable[] { _depthShader, _contactShader, _lineShader, _sparkShader, _instances, _models, _surfaces })
            part.Dispose();
    }

    void DrawShadows(in Lens lens, Lighting light)
    {
        bool areShadowsStale = DrawList.Refresh();
        // A new ShadowMap holds a zero sun direction, so Covers fails for any real one and the
        // resting map is drawn before its first use.
        if (areShadowsStale || !_shadows.Covers(lens, light.SunDirection))
        {
            _shadows.BeginResting(lens, light.SunDirection);
            _drawList.GatherResting(_shadows.WorldToShadow);
            _instances.Send(_drawList.Instances);
            DrawDepth();
        }
        // Replaces the resting list, if there was one. This upload serves the moving shadows and
        // all later passes of the frame.
        _drawList.Gather(lens, light.SunDirection, Quality.CoarseBelowShare);
        _instances.Send(_drawList.Instances);
        // Starts from a copy of the resting depth and keeps its WorldToShadow, so both line up.
        // From here on Map is the moving map, which SetLight binds.
        _shadows.BeginMoving();
        DrawDepth();
    }

    /// <summary>Draws things into the shadow map by their far sides, so that no lit surface darkens itself.</summary>
    void DrawDepth()
    {
        Rlgl.SetCullFace(CullFront);
        _depthShader.Use();
        _depthShader.Set("toShadow", _shadows.WorldToShadow);
        for (int i = 0; i < _drawList.Shadows.Length; i++)
        {
            Draw(_drawList.Shadows[i]);
            EarlyFlush.RequestEvery(ShadowCallsBetweenFlushes, i);
        }
        Rlgl.SetCullFace(CullBack);
    }

    void SetLight(in Lens lens, Lighting light)
    {
        SetLight(_litShader, lens, light);
        SetLight(_pavedShader, lens, light);
        SetLight(_paintedShader, lens, light);
    }

    void SetLight(ShaderProgram shader, in Lens lens, Lighting light)
    {
        // Uniforms stay with their program, so once a frame is enough: ChooseShader can switch
        // back later without setting them again.
        shader.Use();
        shader.Set("toPicture", lens.WorldToPicture);
        shader.Set("toShadow", _shadows.WorldToShadow);
        shader.Set("lift", _shadows.LiftDistance);
        shader.Set("sun", light.SunDirection);
        shader.Set("sunlight", light.SunLight);
        shader.Set("sky", light.SkyLight);
        shader.Set("equator", light.SideLight);
        shader.Set("ground", light.GroundLight);
        shader.Set("eye", lens.Eye.Position);
        // One half vector between sun and viewer for the whole picture, taken from the view
        // direction instead of from each point.
        shader.Set("halfway", Vector3.Normalize(light.SunDirection - lens.Forward));
        float density = light.HasFog ? light.FogDensity : 0;
        // A plane whose dot product with (point, 1) is the distance ahead of the eye, less the
        // fog's start, times density. With start 10 and density 0.05, a point 30 ahead gives 1,
        // and one 4 ahead gives -0.3. Without fog all four parts are zero.
        shader.Set("fog", new Vector4(lens.Forward, -Vector3.Dot(lens.Forward, lens.Eye.Position) - light.FogStartDistance) * density);
        shader.Set("air", light.AirColour.ToVector().AsVector3());
        ShaderProgram.BindTexture(_shadows.Map);
    }

    void DrawSolid()
    {
        _litShader.Use();
        bool needsOtherShader = false;
        for (int i = 0; i < _drawList.Solid.Length; i++)
        {
            var call = _drawList.Solid[i];
            bool neededOtherShader = needsOtherShader;
            needsOtherShader = call.Surface is not null || call.Mesh!.IsPaving;
            // Also chooses when only the run before needed another shader, to get back to the lit
            // one. For plain, paving, plain, plain it acts on the second and third. Surfaces in a
            // row each choose, as each has its own values and textures.
            if (needsOtherShader || neededOtherShader) ChooseShader(call);
            Draw(call);
            EarlyFlush.RequestEvery(SolidCallsBetweenFlushes, i);
        }
        EarlyFlush.Request();
    }

    void DrawBlended(in Lens lens)
    {
        Rlgl.EnableColorBlend();
        // Blended things are still hidden by solid ones, but leave no depth that would hide what
        // is drawn after them.
        Rlgl.DisableDepthMask();
        _contactShader.Use();
        _contactShader.Set("toPicture", lens.WorldToPicture);
        foreach (var call in _drawList.Contacts) Draw(call);
        Rlgl.DisableBackfaceCulling();
        DrawSquares(_markShader, lens, _drawList.Marks);
        DrawSquares(_lineShader, lens, _drawList.Lines);
        // Particles and models may alternate here, so each run sets the culling it needs instead
        // of relying on the one before.
        foreach (var call in _drawList.Late)
        {
            if (call.Part == DrawPart.Particles)
            {
                Rlgl.DisableBackfaceCulling();
                DrawSquares(_sparkShader, lens, call.First..(call.First + call.Count));
                continue;
            }
            Rlgl.EnableBackfaceCulling();
            // Solid runs in this list do write depth, so that later ones behind them stay hidden;
            // it is switched off again after each run.
            if (call.Part == DrawPart.Solid) Rlgl.EnableDepthMask();
            ChooseShader(call);
            Draw(call);
            Rlgl.DisableDepthMask();
        }
        Rlgl.DisableBackfaceCulling();
        DrawingPanels?.Invoke(lens);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }

    /// <summary>Switches to the shader that a model needs.</summary>
    void ChooseShader(in DrawRun call)
    {
        // No surface, or a plain one, needs no textures: the mesh alone then decides between
        // paving and lit.
        if (call.Surface is not { IsPlain: false } surface)
        {
            (call.Mesh!.IsPaving ? _pavedShader : _litShader).Use();
            return;
        }
        _paintedShader.Use();
        _paintedShader.Set("layer", SurfaceTextures.LayerSlot);
        _paintedShader.Set("pattern", SurfaceTextures.PatternSlot);
        _paintedShader.Set("grime", SurfaceTextures.GrimeSlot);
        _paintedShader.Set("coarser", (float)TextureHalvings);
        // The layer is flat, so its Y becomes depth here and the height comes from the mesh.
        _paintedShader.Set("size", new Vector3(surface.Layer.Size.X, call.Mesh!.Bounds.Max.Y, surface.Layer.Size.Y));
        // A fixed length as a share of the layer: one of 4 by 2 gives 0.04 and 0.08.
        _paintedShader.Set("shift", new Vector2(0.16f) / surface.Layer.Size);
        // Without a pattern BindTextures leaves that slot as it was, so this has to tell the
        // shader.
        _paintedShader.Set("printed", surface.Pattern is null ? 0 : 1);
        _paintedShader.Set("foamed", surface.HasFoam ? 1 : 0);
        _paintedShader.Set("dented", surface.HasDents ? 4 : 0);
        _paintedShader.Set("below", surface.HoleColour.ToVector().AsVector3());
        _paintedShader.Set("veils", surface.Veils);
        _paintedShader.Set("effects", surface.Effects);
        _paintedShader.Set("dents", surface.Dents);
        _surfaces.BindTextures(surface);
    }

    void Draw(in DrawRun call) => _models.Of(call.Mesh!).Draw(_instances, call.Part, call.First, call.Count);

    void DrawSquares(ShaderProgram shader, in Lens lens, Range instances)
    {
        // The ranges count from the start, so the buffer's length does not matter and the largest
        // int stands in for it: 5..9 gives first 5, count 4.
        var (first, count) = instances.GetOffsetAndLength(int.MaxValue);
        if (count == 0) return;
        shader.Use();
        shader.Set("toPicture", lens.WorldToPicture);
        shader.Set("toShadow", _shadows.WorldToShadow);
        shader.Set("right", lens.Right);
        shader.Set("up", lens.Up);
        _instances.DrawSquares(first, count);
    }

    void DisposeQuality()
    {
        if (_quality is null) return;
        _litShader.Dispose();
        _pavedShader.Dispose();
        _paintedShader.Dispose();
        _markShader.Dispose();
        _shadows.Dispose();
        _smoothingTarget.Dispose();
    }
}
