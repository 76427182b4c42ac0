/// <summary>Shaders of the full-screen effects, keyed by path.</summary>
static class ImageEffectShaders
{
    const string Folder = "Shaders/ImageEffect/";

    static bool _isDefined;

    public static void Define()
    {
        // Every effect calls this in OnCreate before it looks up its shader; the flag limits the
        // registration to the first call.
        if (_isDefined)
            return;
        _isDefined = true;
        // Each name must complete the ShaderPath of its class; if the lookup fails, the effect
        // disables itself.
        foreach (var (name, features) in ((string, string)[])
        [
            ("CRT", "CRT"), ("Damage", "DAMAGE"), ("Distortion", "DISTORTION"), ("Fire", "FIRE"), ("Hole", "HOLE"), ("Lattice", "LATTICE"),
            ("MonoTone", "GREY"), ("Mosaic", "MOSAIC"), ("NegaPosi", "NEGATIVE"), ("RubbedGlass", "RUBBED"), ("SepiaTone", "SEPIA"), ("Swirl", "SWIRL"),
        ])
            Shaders.Define($"{Folder}ImageEffect{name}", new("image", features));
        Shaders.Define($"{Folder}ImageEffectBlur", new("copy", "BLUR"));
        // Alpha blending mixes the new frame into the accumulated one instead of replacing it.
        Shaders.Define($"{Folder}ImageEffectMotionBlur", new("image", "MOTION") { Blend = Blend.Alpha });
    }
}
