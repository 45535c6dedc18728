using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>A shader program and the names of its uniforms.</summary>
internal sealed unsafe class Shader
{
    private readonly Raylib_cs.Shader _program;
    private readonly Dictionary<string, int> _places = [];

    public Shader(string vertexFile, string fragmentFile, params ReadOnlySpan<string> switches)
    {
        _program = Raylib.LoadShaderFromMemory(
            ShaderSource.Read(vertexFile, switches),
            ShaderSource.Read(fragmentFile, switches));

        // Raylib falls back on its own shader when ours does not compile, and nothing but the picture would tell.
        if (_program.Id == Rlgl.GetShaderIdDefault())
        {
            throw new CannotGoOnException($"The graphics driver refuses the shader {fragmentFile}.");
        }
    }

    public void Use() => Rlgl.EnableShader(_program.Id);

    /// <summary>Sets a uniform of the shader in use. A name that the shader does not know is ignored.</summary>
    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    /// <summary>
    /// The matrix is uploaded unchanged. The shader multiplies from the left, as System.Numerics does.
    /// </summary>
    public void Set(string name, Matrix4x4 value) => Rlgl.SetUniformMatrix(PlaceOf(name), value);

    private void Set(string name, void* value, ShaderUniformDataType type) =>
        Rlgl.SetUniform(PlaceOf(name), value, (int)type, 1);

    private int PlaceOf(string name)
    {
        if (_places.TryGetValue(name, out var place)) return place;

        return _places[name] = Raylib.GetShaderLocation(_program, name);
    }
}
