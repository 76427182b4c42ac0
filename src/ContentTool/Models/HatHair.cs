namespace ContentTool.Models;

/// <summary>
/// Effect of a hat on a part of the hair: none, presses it close to the head, hides it, or shows it only together with a hat.
/// </summary>
public enum HatEffect { None, Presses, Hides, Shows }

/// <summary>Presses the hair under a hat close to the head, so that every hat fits every hairstyle.</summary>
public static class HatHair
{
    /// <summary>
    /// Names of the two meshes of a hairstyle: one for a bare head, and one for a head with a hat. The game draws one of them.
    /// </summary>
    public const string Bare = "hairdel", Pressed = "hairhat";

    /// <summary>
    /// Half the width and the height of the space inside a hat, and how fast this space widens below the brim (it grows with the square of
    /// the depth).
    /// </summary>
    const float Width = 0.255f, Height = 0.09f, Freedom = 4.2f;

    /// <summary>
    /// Hair within this share of the space inside the hat keeps its shape. Hair further out is pressed into the remaining space.
    /// </summary>
    const float Untouched = 0.8f;

    /// <summary>Middle of the brim. The brim is higher in front.</summary>
    static readonly Vector3 Brim = new(0, 1.7f, -0.02f);
    static readonly Vector3 Up = Vector3.Transform(Vector3.UnitY, Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-11)));

    public static Sketch Press(Sketch hair)
    {
        var pressed = new Sketch();
        pressed.Append(hair);
        pressed.Change(0, (ref vertex) =>
        {
            const float step = 0.002f;
            var along = Vector3.Normalize(Vector3.Cross(vertex.Normal, MathF.Abs(vertex.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX)) * step;
            var across = Vector3.Cross(vertex.Normal, along);
            var place = Press(vertex.Position);
            vertex.Normal = Vector3.Normalize(Vector3.Cross(Press(vertex.Position + along) - place, Press(vertex.Position + across) - place));
            vertex.Position = place;
        });
        return pressed;
    }

    static Vector3 Press(Vector3 p)
    {
        var height = Vector3.Dot(p - Brim, Up);
        var outward = p - Brim - Up * height;
        return height < 0
            ? Brim + Up * height + outward * Closer(outward.Length() / (Width + Freedom * height * height))
            : Brim + (p - Brim) * Closer(new Vector2(outward.Length() / Width, height / Height).Length());
    }

    /// <summary>
    /// Returns the factor by which hair is moved towards the middle of the hat, so that it stays inside. The distance is relative to the
    /// hat's size: 1 is the hat itself.
    /// </summary>
    static float Closer(float distance)
    {
        const float rest = 1 - Untouched;
        var beyond = distance - Untouched;
        return beyond <= 0 ? 1 : (Untouched + rest * beyond / (beyond + rest)) / distance;
    }
}
