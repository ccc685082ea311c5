namespace Quenvar.Desktop;

/// <summary>Draws the world as the present view point sees it: shadows, solid things, marks on the floor, and last what shows through.</summary>
sealed class WorldPainter : IDisposable
{
    const int CullFront = 0, CullBack = 1, CallsAhead = 28;

    readonly DrawList _list = new();
    readonly InstanceBuffer _instances = new();
    readonly GpuCache<MeshData, GpuModel> _models = new(static mesh => new(mesh), static model => model.Dispose());
    readonly SurfaceTextures _surfaces = new();
    readonly ShaderProgram _depth = new(Shaders.Depth, Shaders.NoPixel), _contact = new(Shaders.Contact, Shaders.ContactPixel),
        _line = new(Shaders.Line, Shaders.LinePixel), _spark = new(Shaders.Spark, Shaders.SparkPixel);
    ShaderProgram _lit = null!, _paved = null!, _painted = null!, _mark = null!;
    ShadowMap _shadows = null!;
    SmoothPicture _picture = null!;
    RenderQuality _quality = null!;
    int _height;

    static WorldPainter() => NativeHeap.Keep();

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
            DisposeQuality();
            _quality = value;
            _lit = new(Shaders.Lit, Shaders.LitPixel(value.ShadowLooks));
            _paved = new(Shaders.Paved, Shaders.PavedPixel(value.ShadowLooks));
            _painted = new(Shaders.Painted, Shaders.PaintedPixel(value.ShadowLooks));
            _mark = new(Shaders.Mark, Shaders.MarkPixel(value.ShadowLooks));
            _shadows = new(value.ShadowSize);
            _picture = new(value.Scale);
        }
    }

    /// <inheritdoc cref="IHost.TextureLimit"/>
    public int TextureLimit { get; set; }

    /// <summary>
    /// Raised when the canvases that stand in the world are to be drawn. They share its depth; blending is on, culling off, and nothing writes depth.
    /// </summary>
    public event Action<Lens>? DrawingPanels;

    /// <summary>Triangles of solid models in the last picture.</summary>
    public int Triangles => _list.Triangles;

    /// <summary>Fills the window with the world. Call between BeginDrawing and EndDrawing, before anything flat.</summary>
    public void Draw(int width, int height)
    {
        var (lens, light) = (ViewPoint.Current.Through(width / (float)height), Lighting.Current);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        DrawShadows(lens, light);
        _height = _picture.Begin(width, height);
        Raylib.ClearBackground(new Color(light.Air.R, light.Air.G, light.Air.B, (byte)255));
        Rlgl.SetCullFace(CullFront);
        SetLight(lens, light);
        DrawSolid();
        DrawBlended(lens);
        Rlgl.SetCullFace(CullBack);
        Rlgl.DisableDepthTest();
        _picture.Show(width, height);
        Rlgl.EnableColorBlend();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        _models.Tidy();
        _surfaces.Tidy();
    }

    public void Dispose()
    {
        DisposeQuality();
        foreach (IDisposable part in new IDisposable[] { _depth, _contact, _line, _spark, _instances, _models, _surfaces }) part.Dispose();
    }

    void DrawShadows(in Lens lens, Lighting light)
    {
        if (DrawList.Refresh() | !_shadows.Covers(lens, light.ToSun))
        {
            _shadows.BeginResting(lens, light.ToSun);
            _list.GatherResting(_shadows.ToSun);
            _instances.Send(_list.Instances);
            DrawDepth();
        }
        _list.Gather(lens, light.ToSun, Quality.CoarseBelow);
        _instances.Send(_list.Instances);
        _shadows.BeginMoving();
        DrawDepth();
    }

    /// <summary>Draws things into the shadow map by their far sides, so that no lit surface darkens itself.</summary>
    void DrawDepth()
    {
        Rlgl.SetCullFace(CullFront);
        _depth.Use();
        _depth.Set("toSun", _shadows.ToSun);
        foreach (var call in _list.Shadows) Draw(call);
        Rlgl.SetCullFace(CullBack);
    }

    void SetLight(in Lens lens, Lighting light)
    {
        SetLight(_painted, lens, light);
        SetLight(_paved, lens, light);
        SetLight(_lit, lens, light);
    }

    void SetLight(ShaderProgram shader, in Lens lens, Lighting light)
    {
        shader.Use();
        shader.Set("toPicture", lens.ToPicture);
        shader.Set("rows", _height / 4f);
        shader.Set("toSun", _shadows.ToSun);
        shader.Set("lift", _shadows.Lift);
        shader.Set("sun", light.ToSun);
        shader.Set("sunlight", light.Sun);
        shader.Set("sky", light.Sky);
        shader.Set("equator", light.Equator);
        shader.Set("ground", light.Ground);
        shader.Set("eye", lens.Eye.Position);
        shader.Set("halfway", Vector3.Normalize(light.ToSun - lens.Forward));
        float density = light.HasFog ? light.FogDensity : 0;
        shader.Set("fog", new Vector4(lens.Forward, -Vector3.Dot(lens.Forward, lens.Eye.Position) - light.FogStart) * density);
        shader.Set("air", light.Air.ToVector().AsVector3());
        ShaderProgram.Read(_shadows.Map);
    }

    void DrawSolid()
    {
        bool isSpecial = false;
        for (int i = 0; i < _list.Solid.Length; i++)
        {
            var call = _list.Solid[i];
            bool wasSpecial = isSpecial;
            isSpecial = call.Surface is not null || call.Mesh!.IsPaving;
            if (isSpecial || wasSpecial) Choose(call);
            Draw(call);
            if (i % CallsAhead == CallsAhead - 1) EarlyFlush.Request();
        }
    }

    void DrawBlended(in Lens lens)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        _contact.Use();
        _contact.Set("toPicture", lens.ToPicture);
        foreach (var call in _list.Contacts) Draw(call);
        Rlgl.DisableBackfaceCulling();
        DrawSquares(_mark, lens, _list.Marks);
        DrawSquares(_line, lens, _list.Lines);
        foreach (var call in _list.Blended)
        {
            if (call.Part == DrawPart.Sparks)
            {
                Rlgl.DisableBackfaceCulling();
                DrawSquares(_spark, lens, call.First..(call.First + call.Count));
                continue;
            }
            Rlgl.EnableBackfaceCulling();
            if (call.Part == DrawPart.Solid) Rlgl.EnableDepthMask();
            Choose(call);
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
    void Choose(in DrawRun call)
    {
        if (call.Surface is not { IsPlain: false } surface)
        {
            (call.Mesh!.IsPaving ? _paved : _lit).Use();
            return;
        }
        _painted.Use();
        _painted.Set("layer", SurfaceTextures.LayerSlot);
        _painted.Set("pattern", SurfaceTextures.PatternSlot);
        _painted.Set("grime", SurfaceTextures.GrimeSlot);
        _painted.Set("coarser", (float)TextureLimit);
        _painted.Set("size", new Vector3(surface.Layer.Size.X, call.Mesh!.Bounds.Max.Y, surface.Layer.Size.Y));
        _painted.Set("shift", new Vector2(0.16f) / surface.Layer.Size);
        _painted.Set("printed", surface.Pattern is null ? 0 : 1);
        _painted.Set("foamed", surface.HasFoam ? 1 : 0);
        _painted.Set("dented", surface.HasDents ? 4 : 0);
        _painted.Set("below", surface.Ground.ToVector().AsVector3());
        _painted.Set("veils", surface.Veils);
        _painted.Set("effects", surface.Effects);
        _painted.Set("dents", surface.Dents);
        _surfaces.Read(surface);
    }

    void Draw(in DrawRun call) => _models.Of(call.Mesh!).Draw(_instances, call.Part, call.First, call.Count);

    void DrawSquares(ShaderProgram shader, in Lens lens, Range instances)
    {
        var (first, count) = instances.GetOffsetAndLength(int.MaxValue);
        if (count == 0) return;
        shader.Use();
        shader.Set("toPicture", lens.ToPicture);
        shader.Set("rows", _height / 4f);
        shader.Set("toSun", _shadows.ToSun);
        shader.Set("right", lens.Right);
        shader.Set("up", lens.Up);
        _instances.DrawSquares(first, count);
    }

    void DisposeQuality()
    {
        if (_quality is null) return;
        _lit.Dispose();
        _paved.Dispose();
        _painted.Dispose();
        _mark.Dispose();
        _shadows.Dispose();
        _picture.Dispose();
    }
}
