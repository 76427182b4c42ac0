/// <summary>
/// Looks up sprites in one atlas; unknown names give null.
/// </summary>
public sealed class SpritePack_SpriteAtlas(SpriteAtlas atlas) : ISpritePack
{
    public Sprite? GetSprite(string name) => atlas.TryGet(name, out var sprite) ? sprite : null;
}
