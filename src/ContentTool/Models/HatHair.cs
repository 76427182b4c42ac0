namespace ContentTool.Models;

/// <summary>What becomes of a part of the hair when its wearer puts on a hat.</summary>
public enum HatEffect { None, Presses, Hides, Shows }

/// <summary>Hair under a hat lies so close to the head that each hat fits on each style.</summary>
public static class HatHair
{
    /// <summary>The two meshes of a hair style, of which the game draws one: as it falls, and under a hat.</summary>
    public const string Bare = "hairdel", Pressed = "hairhat";

    /// <summary>Half the width and the height of the room in a hat. Hair gets free of it with the square of the depth below the brim.</summary>
    const float Width = 0.255f, Height = 0.09f, Freedom = 4.2f;

    /// <summary>Hair within this share of the room stays as it is; what stands off further moves together between there and the hat.</summary>
    const float Untouched = 0.8f;

    /// <summary>The middle of the brim, which is higher in front.</summary>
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

    /// <summary>By how much to shorten a distance, of which 1 leads to the hat.</summary>
    static float Closer(float distance)
    {
        const float rest = 1 - Untouched;
        var beyond = distance - Untouched;
        return beyond <= 0 ? 1 : (Untouched + rest * beyond / (beyond + rest)) / distance;
    }
}
