/// <summary>Holds one sprite atlas, or none.</summary>
public sealed class AtlasPear
{
    public SpriteAtlas? color_atlas { get; private set; }

    public void SetAtlas(SpriteAtlas? atlas) => color_atlas = atlas;

    public void Clear() => color_atlas = null;
}
