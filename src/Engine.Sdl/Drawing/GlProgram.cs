using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>
/// A shader program and the locations of its uniforms. Uniforms that begin with an underscore get their values from materials.
/// </summary>
sealed class GlProgram
{
    readonly Dictionary<string, int> _places = [];

    public readonly uint Id;
    public readonly List<(string Name, int Place, Vector4 Usual)> Values = [];
    public readonly List<(string Name, int Unit)> Textures = [];

    public GlProgram(GL gl, string program, string features, string vertex, string fragment)
    {
        var where = $"{program} ({features})";
        var head = "#version 330 core\n" + string.Concat(features.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(f => $"#define {f}\n"));
        var first = Compile(gl, ShaderType.VertexShader, head, vertex, where);
        var second = Compile(gl, ShaderType.FragmentShader, head, fragment, where);
        Id = gl.CreateProgram();
        gl.AttachShader(Id, first);
        gl.AttachShader(Id, second);
        gl.LinkProgram(Id);
        if (gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0)
            throw new DeviceException($"The graphics driver refused the shader {where}: {gl.GetProgramInfoLog(Id)}");
        gl.DeleteShader(first);
        gl.DeleteShader(second);
        FindValues(gl);
    }

    /// <summary>Location of a uniform that the device sets itself, or -1 if the program does not use it.</summary>
    public int this[string name] => _places.GetValueOrDefault(name, -1);

    void FindValues(GL gl)
    {
        gl.UseProgram(Id);
        for (uint i = 0; i < gl.GetProgram(Id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = gl.GetActiveUniform(Id, i, out _, out var type);
            var place = gl.GetUniformLocation(Id, name);
            if (place < 0)
                continue;
            _places[name.Replace("[0]", "")] = place;
            if (type == UniformType.Sampler2D && name[0] == '_')
            {
                var unit = GlUnits.FirstOfMaterials + Textures.Count;
                Textures.Add((name, unit));
                gl.Uniform1(place, unit);
            }
            else if (name[0] == '_')
                Values.Add((name, place, Shader.UsualValue(name)));
        }
        gl.Uniform1(this["uSource"], GlUnits.Source);
        gl.Uniform1(this["uData"], GlUnits.Data);
        gl.Uniform1(this["uShadow"], GlUnits.Shadow);
        gl.Uniform1(this["uNoise"], GlUnits.Noise);
        var view = gl.GetUniformBlockIndex(Id, "View");
        if (view != uint.MaxValue)
            gl.UniformBlockBinding(Id, view, 0);
    }

    static uint Compile(GL gl, ShaderType type, string head, string text, string where)
    {
        var id = gl.CreateShader(type);
        gl.ShaderSource(id, head + text);
        gl.CompileShader(id);
        if (gl.GetShader(id, ShaderParameterName.CompileStatus) == 0)
            throw new DeviceException($"The graphics driver refused the {type} {where}: {gl.GetShaderInfoLog(id)}");
        return id;
    }
}

/// <summary>Texture units, by their use.</summary>
static class GlUnits
{
    public const int Source = 0, Data = 1, Shadow = 2, Noise = 3, FirstOfMaterials = 4;
}
