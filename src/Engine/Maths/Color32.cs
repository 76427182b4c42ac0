namespace Engine;

/// <summary>A colour with one byte each for red, green, blue and alpha, the format of files and messages.</summary>
public readonly record struct Color32(byte r, byte g, byte b, byte a)
{
    public static implicit operator Color(Color32 c) => new(c.r / 255f, c.g / 255f, c.b / 255f, c.a / 255f);
}
