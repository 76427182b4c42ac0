/// <summary>Uploads changed glyph textures to the graphics card in the next frame.</summary>
public sealed class DynamicFontController : Component
{
    static DynamicFontController? inst;

    readonly List<Texture> nextApplyTextuers = [];

    /// <summary>
    /// Has to run before ApplyFontTexture, which ignores textures while there is no instance.
    /// Further calls do nothing as long as the instance exists.
    /// </summary>
    public static void Init()
    {
        if (inst.Exists())
            return;
        inst = new SceneObject(nameof(DynamicFontController)).Add<DynamicFontController>();
        inst.Object.KeepAcrossScenes();
    }

    public static void ApplyFontTexture(Texture texture)
    {
        // A texture is queued once, however often it changes before the next update.
        if (inst.Exists() && !ContainsTexture(texture))
            inst.nextApplyTextuers.Add(texture);
    }

    static bool ContainsTexture(Texture texture) => inst!.nextApplyTextuers.Contains(texture);

    protected override void OnUpdate()
    {
        for (var i = nextApplyTextuers.Count - 1; i >= 0; i--)
        {
            // A texture may have been destroyed since it was queued.
            if (nextApplyTextuers[i].Exists())
                nextApplyTextuers[i].Upload();
        }
        nextApplyTextuers.Clear();
    }
}
