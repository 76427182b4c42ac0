using System.Runtime.CompilerServices;

/// <summary>Shaders for characters. Each has a second version for previews in windows, with constant daylight.</summary>
public static class MorvikShaders
{
    public const string mainColorId = "_Color", tintColorId = "_TintColor", damageEffectColorId = "_DamageEffectColor", lightDirectionId = "_LightDirection";

    /// <summary>Default shader, for models that name no other shader.</summary>
    public const string Usual = Field + "Color";

    const string Field = "MORVIK/Chara_shader/chara_LightProbes", Preview = "Shaders/charashader/MOR_chara_PrevModel", Low = "_low";

    /// <summary>Neutral colour of the hit effect. This half grey leaves the character's own colours unchanged.</summary>
    public static readonly Vector4 defaultDamageEffectColor = new(0.5f, 0.5f, 0.5f, 1);

    static readonly Dictionary<string, string> previewShaderReplaceDict = new() { [Field + "Glow_new"] = Preview + "_Glow" };

    /// <summary>Returns the preview version of a character shader; null for shaders that are not for characters.</summary>
    public static string? GetPreviewShader(string name) => previewShaderReplaceDict.GetValueOrDefault(name);

    [ModuleInitializer]
    internal static void Init()
    {
        foreach (var kind in (string[])["", "_blink", "_Scl", "_Rim", "_Cutout", "_VertexOffset", "_Screen"])
        {
            var preview = Preview + (kind == "_blink" ? "_Blink" : kind);
            previewShaderReplaceDict[Usual + kind] = preview;
            previewShaderReplaceDict[Usual + kind + Low] = preview + Low;
        }
        var body = Shaders.Find("Character")!;
        foreach (var (field, preview) in previewShaderReplaceDict)
        {
            Shaders.Define(field, body);
            Shaders.Define(preview, body with { Features = body.Features + " STUDIO" });
        }
    }
}
