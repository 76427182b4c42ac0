namespace Engine;

/// <summary>Ways to clear the picture before a camera draws.</summary>
public enum ClearMode { Sky, Color, Depth, Nothing }

/// <summary>A part of the screen in fractions of its size, from the lower left.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Whole = new(0, 0, 1, 1);
}

/// <summary>Draws the world as seen from its object, looking along z.</summary>
public sealed class Camera : Component
{
    /// <summary>The tag of the object that carries the main camera.</summary>
    public const string MainTag = "MainCamera";

    internal static readonly List<Camera> Live = [];

    /// <summary>Cameras with a lower number draw first.</summary>
    [Bound] public int Order;

    /// <summary>Layers that the camera sees, one bit for each.</summary>
    [Bound] public int Mask = -1;

    [Bound] public Viewport Viewport = Viewport.Whole;
    [Bound] public ClearMode Clear;
    [Bound] public Color Background = Color.Black;

    /// <summary>Vertical field of view in degrees.</summary>
    [Bound] public float FieldOfView = 42;

    [Bound] public bool IsOrthographic;

    /// <summary>Half the height that an orthographic camera sees.</summary>
    [Bound] public float OrthographicSize = 5;

    [Bound] public float Near = 0.15f;
    [Bound] public float Far = 400;

    /// <summary>Middle of the character that must stay visible; things in front of them fade. Null if there is none.</summary>
    public Vector3? Sight;

    /// <summary>Middle of the opponent whom the visible character fights; things in front of the opponent fade, too.</summary>
    public Vector3? Foe;

    /// <summary>Share by which rock in front of the visible character has sunk out of the way; 1 if none hides them any more.</summary>
    public float Opening;

    /// <summary>Stops drawing, because something covers the whole picture of this camera.</summary>
    public bool IsCovered;

    /// <summary>Keeps the last picture, because hardly any of it can be seen.</summary>
    public bool IsResting;

    internal readonly SightLine SightLine = new();

    /// <summary>Texture to draw on; null for the screen.</summary>
    [Bound] public RenderTexture? Target;

    /// <summary>The first active camera with the tag <see cref="MainTag"/>; null if there is none.</summary>
    public static Camera? Main => Live.Find(c => c.Object.Tag == MainTag);

    /// <summary>The active cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => Live;

    /// <summary>Size of the camera's picture in pixels.</summary>
    public Vector2 PixelSize
    {
        get
        {
            var (width, height) = Target.Exists() ? (Target.Width, Target.Height) : (Screen.Main.Width, Screen.Main.Height);
            return Vector2.Max(Vector2.One, new(width * Viewport.Width, height * Viewport.Height));
        }
    }

    Vector2 PixelCorner => new Vector2(Viewport.X, Viewport.Y) / new Vector2(Viewport.Width, Viewport.Height) * PixelSize;

    /// <summary>Matrix from world to camera: x points right, y up, and z is the distance in front.</summary>
    public Matrix4x4 View
    {
        get
        {
            var turned = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            return Matrix4x4.CreateTranslation(-Transform.Position) * turned;
        }
    }

    /// <summary>Matrix from camera to picture, which reaches from -1 to 1 on all axes.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var size = PixelSize;
            return IsOrthographic
                ? Projections.Orthographic(OrthographicSize * size.X / size.Y, OrthographicSize, Near, Far)
                : Projections.Perspective(FieldOfView, size.X / size.Y, Near, Far);
        }
    }

    /// <summary>
    /// Position of a point of the world on the screen: pixels from the lower left, and the distance in front (negative behind the camera).
    /// </summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var flat = Vector4.Transform(new Vector4(seen, 1), Projection);
        var w = MathF.Abs(flat.W) < 1e-6f ? 1e-6f : flat.W;
        var at = PixelCorner + (new Vector2(flat.X, flat.Y) / w + Vector2.One) / 2 * PixelSize;
        return new(at, seen.Z);
    }

    /// <summary>Ray from the camera through a pixel: all points that appear there.</summary>
    public (Vector3 Origin, Vector3 Direction) ScreenToRay(Vector2 pixel)
    {
        var at = (pixel - PixelCorner) / PixelSize * 2 - Vector2.One;
        var right = Transform.Right;
        var up = Transform.Up;
        var forward = Transform.Forward;
        var aspect = PixelSize.X / PixelSize.Y;
        if (IsOrthographic)
            return (Transform.Position + right * (at.X * OrthographicSize * aspect) + up * (at.Y * OrthographicSize) + forward * Near, forward);
        var slope = Projections.Slope(FieldOfView);
        var direction = Vector3.Normalize(forward + right * (at.X * slope * aspect) + up * (at.Y * slope));
        return (Transform.Position + direction * (Near / Vector3.Dot(direction, forward)), direction);
    }

    /// <summary>The point of the world at a pixel and a distance in front.</summary>
    public Vector3 ScreenToWorld(Vector3 pixelAndDepth)
    {
        var (origin, direction) = ScreenToRay(new(pixelAndDepth.X, pixelAndDepth.Y));
        return origin + direction * ((pixelAndDepth.Z - Near) / Vector3.Dot(direction, Transform.Forward));
    }

    /// <summary>Draws a picture immediately, even when the camera is disabled.</summary>
    public void Render() => Graphics.Render(this);

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    /// <summary>Sorts the active cameras by their order of drawing; those with equal numbers keep their places.</summary>
    internal static void Sort()
    {
        for (var i = 1; i < Live.Count; i++)
        {
            for (var at = i; at > 0 && Live[at - 1].Order > Live[at].Order; at--)
                (Live[at - 1], Live[at]) = (Live[at], Live[at - 1]);
        }
    }
}
