using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>A shader program that looks up each uniform only once.</summary>
sealed unsafe class ShaderProgram(string vertexCode, string pixelCode) : IDisposable
{
    readonly Shader _shader = LoadShaderFromMemory("#version 330\n" + vertexCode, "#version 330\n" + pixelCode);
    readonly Dictionary<string, int> _locations = [];
    readonly uint _noVertices = Rlgl.LoadVertexArray();

    public void Use() => Rlgl.EnableShader(_shader.Id);

    /// <summary>Sets a matrix, transposed: C# multiplies rows by matrices, GLSL matrices by columns.</summary>
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(FindLocation(name), Matrix4x4.Transpose(value));

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(FindLocation(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(FindLocation(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(FindLocation(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, float value) => Rlgl.SetUniform(FindLocation(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, int value) => Rlgl.SetUniform(FindLocation(name), &value, (int)ShaderUniformDataType.Int, 1);

    /// <summary>Puts a texture where samplers find it: in slot 0 unless they are told otherwise.</summary>
    public static void BindTexture(uint texture, int slot = 0)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    /// <summary>Runs the program once for every pixel of the target.</summary>
    public void FillTarget()
    {
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose()
    {
        UnloadShader(_shader);
        Rlgl.UnloadVertexArray(_noVertices);
    }

    int FindLocation(string name)
    {
        if (!_locations.TryGetValue(name, out int location)) _locations[name] = location = GetShaderLocation(_shader, name);
        return location;
    }
}
