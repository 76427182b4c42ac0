using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>Builds shader programs from the files in the folder Shaders when they are first needed.</summary>
sealed class GlPrograms(GL gl)
{
    readonly Dictionary<(string Program, string Features), GlProgram> _programs = [];

    public GlProgram Get(string program, string features = "")
    {
        if (_programs.TryGetValue((program, features), out var found))
            return found;
        var fragment = Read(program + ".frag") ?? throw new DeviceException($"There is no shader program '{program}'.");
        // Programs for surfaces share one vertex shader. Only programs that draw on the whole image have their own.
        var own = Read((program == "image" ? "copy" : program) + ".vert");
        var view = own is null || program == "sky" ? Read("view.glsl")! : "";
        var tone = view.Length > 0 ? Read("tone.glsl") : "";
        var record = own is null ? Read("record.glsl") : "";
        var light = program == "world" ? tone + Read("light.glsl") : tone;
        var vertex = view + (features.Contains("CORNERS") ? light : "") + (own ?? Read("surface.vert"));
        return _programs[(program, features)] = new(gl, program, features, vertex, view + light + record + fragment);
    }

    static string? Read(string name)
    {
        using var stream = typeof(GlPrograms).Assembly.GetManifestResourceStream(name);
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }
}
