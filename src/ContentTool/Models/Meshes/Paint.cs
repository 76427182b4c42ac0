using System.Globalization;
using Engine;

namespace ContentTool.Models;

/// <summary>Source of a colour: the model's author, or the player, who chooses the colour of skin and hair.</summary>
public enum Tint : byte { None, Skin, Hair }

/// <summary>A colour. If the player chooses it, x holds how red the skin or how bright the hair is.</summary>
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

    /// <summary>Returns a colour that the player chooses, without any other colour mixed into it.</summary>
    public static Paint Open(Tint tint) => new(tint == Tint.Hair ? Vector3.UnitX : Vector3.Zero, tint);

    /// <summary>Returns a mix of two colours. A colour that the player chooses is never mixed with one that the author chose.</summary>
    public static Paint Between(Paint from, Paint to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return from.Tint == to.Tint ? new(Vector3.Lerp(from.Color, to.Color, t), from.Tint) : t < 0.5f ? from : to;
    }

    /// <summary>This colour with a share of another one mixed in.</summary>
    public Paint With(Paint other, float share) => Tint switch
    {
        Tint.None => new(Vector3.Lerp(Color, other.Color, share)),
        Tint.Skin => this with { Color = new(Color.X + share, 0, 0) },
        _ => this with { Color = new(float.Lerp(Color.X, (other.Color.X + other.Color.Y + other.Color.Z) / 3, share), 0, 0) },
    };

    public Paint Shaded(float factor) => Tint == Tint.Skin ? this : this with { Color = Color * factor };

    /// <summary>The colour in the form that a vertex stores.</summary>
    public Vector3 Corner => Tint switch
    {
        Tint.None => Color,
        Tint.Skin => MeshTints.Skin(Color.X),
        _ => MeshTints.Hair(Color.X),
    };
}
