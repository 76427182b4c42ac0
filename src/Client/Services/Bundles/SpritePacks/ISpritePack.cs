/// <summary>A loaded group of window pictures.</summary>
public interface ISpritePack
{
    /// <summary>The sprite of a name, or none.</summary>
    Sprite? GetSprite(string name);
}
