namespace Engine;

/// <summary>
/// Corners whose colour the player chooses. Those of the skin are red, with some green where it is flushed; those of the hair are
/// blue, the brighter the lighter. Everything else keeps its colour.
/// </summary>
public static class MeshTints
{
    const float MostFlush = 0.48f;
    const float DarkestHair = 0.4f;
    static readonly Vector3 Blood = new(0.92f, 0.48f, 0.38f);

    /// <summary>The mark of skin, flushed between 0 and 0.48.</summary>
    public static Vector3 Skin(float flush) => new(1, Math.Clamp(flush, 0, MostFlush), 0);

    /// <summary>The mark of hair, between 0.4 for the darkest strands and 1 for the player's colour itself.</summary>
    public static Vector3 Hair(float light) => new(0, 0, 1 - (1 - Math.Clamp(light, DarkestHair, 1)) / (1 - DarkestHair) * 0.49f);

    /// <summary>The colour of a corner once skin and hair are chosen; the light from all around stays.</summary>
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
