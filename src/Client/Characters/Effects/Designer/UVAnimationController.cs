/*
 * Shifts textures by offsets read from curves over game time. OnStart pairs each clip with one of
 * the renderer's materials by name, and OnUpdate writes the offsets into those materials. The two
 * arrays share their indices, so the clips must keep their order and number after the start.
 */
namespace Designer;

/// <summary>Movement of one texture over a surface.</summary>
[Bound]
public sealed class UVAnimationClip
{
    [Bound] string _textureProperty = "_MainTex";

    [field: Bound] public Curve? FadeCurve_U { get; }
    [field: Bound] public Curve? FadeCurve_V { get; }
    [field: Bound] public Material? material { get; }
    public string TextureProperty => _textureProperty;
}

/// <summary>Moves textures along curves, on the first visible model among its object's children.</summary>
[EffectPart]
public sealed class UVAnimationController : Component
{
    [Bound] public UVAnimationClip[] UVAnimationClips = [];
    Material?[] instancedMaterials = [];
    double startTime;

    float elapsedTime => (float)(Clock.GameTime - startTime);

    protected override void OnStart()
    {
        startTime = Clock.GameTime;
        var copies = Object.GetBelow<Renderer>(withInactive: false)?.Materials ?? [];
        // A prefix is enough, so a copy whose name has a suffix still matches. Clips without a
        // material or match get null, which keeps the indices aligned.
        instancedMaterials = [.. UVAnimationClips.Select(clip => clip.material is { } own
            ? Array.Find(copies, copy => copy.Name.StartsWith(own.Name, StringComparison.Ordinal)) : null)];
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < instancedMaterials.Length; i++)
        {
            if (instancedMaterials[i] is not { } material)
                continue;
            var clip = UVAnimationClips[i];
            // The scale is written back unchanged; an absent curve gives offset 0 on its axis.
            material.SetPlacement(clip.TextureProperty, material.GetPlacement(clip.TextureProperty).Scale,
                new(clip.FadeCurve_U?.At(elapsedTime) ?? 0, clip.FadeCurve_V?.At(elapsedTime) ?? 0));
        }
    }
}
