namespace Engine;

/// <summary>
/// Marks vertices whose colour the player chooses. Skin is marked red, with some green where the skin is flushed. Hair is marked blue;
/// lighter strands have a brighter blue. All other vertices keep their colour.
/// </summary>
public static class MeshTints
{
    const float MostFlush = 0.48f;
    const float DarkestHair = 0.4f;
    static readonly Vector3 Blood = new(0.92f, 0.48f, 0.38f);

    /// <summary>Returns the marker colour for skin. The parameter is the redness of the skin, from 0 to 0.48.</summary>
    public static Vector3 Skin(float flush) => new(1, Math.Clamp(flush, 0, MostFlush), 0);

    /// <summary>
    /// Returns the marker colour for hair. The parameter is the brightness of the strand, from 0.4 for the darkest to 1 for exactly the
    /// colour that the player chose.
    /// </summary>
    public static Vector3 Hair(float light) => new(0, 0, 1 - (1 - Math.Clamp(light, DarkestHair, 1)) / (1 - DarkestHair) * 0.49f);

    /// <summary>
    /// Replaces the marker colour of a vertex with the player's colour of skin or hair. The vertex keeps its ambient light.
    /// </summary>
    public static uint Apply(uint corner, Color skin, Color hair)
    {
        var red = (int)(corner & 255);
        var green = (int)(corner >> 8 & 255);
        var blue = (int)(corner >> 16 & 255);
        Vector3 color;
        if (red - green - blue > 127)
            color = Vector3.Lerp(new(skin.R, skin.G, skin.B), Blood, green / 255f);
        else if (blue - red - green > 127)
            color = new Vector3(hair.R, hair.G, hair.B) * (1 - (1 - blue / 255f) / 0.49f * (1 - DarkestHair));
        else
            return corner;
        return MeshVertex.Pack(color) & 0xFFFFFF | corner & 0xFF000000;
    }
}
