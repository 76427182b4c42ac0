/// <summary>Picture of a map from above, for the minimap.</summary>
public sealed class MiniMapTexture : Component
{
    const float UnitsPerMetre = 1.5f;

    public Texture m_Texture = null!;

    /// <summary>Metres of the world per unit of the minimap.</summary>
    public float m_scaleRatio = 1 / UnitsPerMetre;

    /// <summary>Size of the picture, in units of the minimap.</summary>
    public Vector2 size { get; private set; }

    /// <summary>
    /// Adds the minimap's picture to a map's root object. A marker gives the position of its upper left corner in the world, because on the
    /// minimap +x is left and +z is down.
    /// </summary>
    public static void Add(SceneObject root, MapScene map)
    {
        if (map.Picture is not { } picture)
            return;
        var corner = map.Ground.Heights.Corner;
        var extent = new Vector2(picture.Width, picture.Height) / MapScene.PictureScale;
        new SceneObject($"{root.Name}_minimap", root).Transform.Position = new(corner.X + extent.X, 0, corner.Y);
        new SceneObject($"{root.Name}_minimap_texture", root).Add(new MiniMapTexture { m_Texture = picture, size = extent * UnitsPerMetre });
    }
}
