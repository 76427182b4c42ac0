using System.Globalization;
using Engine;

namespace ContentTool.Models;

/// <summary>Who chooses a colour: the author, or the player with the colour of skin or hair.</summary>
public enum Tint : byte { None, Skin, Hair }

/// <summary>A colour. Where the player chooses it, x says how flushed the skin or how bright the hair is.</summary>
public readonly record struct Paint(Vector3 Color, Tint Tint = Tint.None)
{
    public static readonly Paint White = new(Vector3.One);

    public static bool TryParse(string text, out Paint paint)
    {
        var isColor = int.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgb) && text.Length == 6;
        paint = Rgb(rgb);
        return isColor;
    }

    public static Paint Rgb(int rgb) => new(new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255);

    /// <summary>A player's colour before anything is stirred into it.</summary>
    public static Paint Open(Tint tint) => new(tint == Tint.Hair ? Vector3.UnitX : Vector3.Zero, tint);

    /// <summary>The colour at t on the way from one to the other; a player's colour and an author's do not run into each other.</summary>
    public static Paint Between(Paint from, Paint to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return from.Tint == to.Tint ? new(Vector3.Lerp(from.Color, to.Color, t), from.Tint) : t < 0.5f ? from : to;
    }

    /// <summary>This colour with a share of another in it.</summary>
    public Paint With(Paint other, float share) => Tint switch
    {
        Tint.None => new(Vector3.Lerp(Color, other.Color, share)),
        Tint.Skin => this with { Color = new(Color.X + share, 0, 0) },
        _ => this with { Color = new(float.Lerp(Color.X, (other.Color.X + other.Color.Y + other.Color.Z) / 3, share), 0, 0) },
    };

    public Paint Shaded(float factor) => Tint == Tint.Skin ? this : this with { Color = Color * factor };

    /// <summary>The colour as a corner of a mesh carries it.</summary>
    public Vector3 Corner => Tint switch
    {
        Tint.None => Color,
        Tint.Skin => MeshTints.Skin(Color.X),
        _ => MeshTints.Hair(Color.X),
    };
}
