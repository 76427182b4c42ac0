/// <summary>Shows a sprite of an atlas by its name.</summary>
public class AtlasImage : RawImage
{
    [Bound] SpriteAtlas? mAtlas;
    [Bound] string mSpriteName = "";
    Sprite? mSprite;

    /// <summary>
    /// The atlas of the image. When it is replaced, the name of the sprite stays the same; if no name is set, the first sprite is shown.
    /// </summary>
    public SpriteAtlas? atlas
    {
        get => mAtlas;
        set
        {
            if (mAtlas == value)
                return;
            mAtlas = value;
            mSprite = null;
            ShowNamed();
        }
    }

    public string spriteName
    {
        get => mSpriteName;
        set
        {
            if (string.IsNullOrEmpty(value) || mAtlas is null)
            {
                mSpriteName = "";
                SetAtlasSprite(null);
            }
            else if (mSpriteName != value)
            {
                mSprite = null;
                SetAtlasSprite(mAtlas.TryGet(value, out var sprite) ? sprite : null);
            }
        }
    }

    public void SetAtlasSprite(Sprite? sprite)
    {
        mSpriteName = sprite?.Name ?? mSprite?.Name ?? "";
        mSprite = sprite;
        Texture = mAtlas is null ? null : sprite?.Texture;
        if (Texture is not null)
            UvRect = sprite!.Uv;
    }

    protected override void OnCreate()
    {
        if (mSpriteName.Length > 0 && Texture is null)
            ShowNamed();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        if (Texture.Exists())
            base.BuildMesh(mesh);
    }

    void ShowNamed()
    {
        var name = mSpriteName;
        if (name.Length == 0)
            name = mAtlas?.Names.FirstOrDefault() ?? "";
        mSpriteName = "";
        spriteName = name;
    }
}
