namespace Engine;

/// <summary>Ways to clear the image before a camera draws.</summary>
public enum ClearMode { Sky, Color, Depth, Nothing }

/// <summary>A part of the screen, as fractions of the screen's size, measured from the lower left corner.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Whole = new(0, 0, 1, 1);
}

/// <summary>Draws the world as seen from its object. The camera looks along the object's z axis.</summary>
public sealed class Camera : Component
{
    /// <summary>Tag of the object that carries the main camera.</summary>
    public const string MainTag = "MainCamera";

    internal static readonly List<Camera> Live = [];

    /// <summary>Cameras with a lower number draw first.</summary>
    [Bound] public int Order;

    /// <summary>Bit mask of the layers that the camera draws.</summary>
    [Bound] public int Mask = -1;

    [Bound] public Viewport Viewport = Viewport.Whole;
    [Bound] public ClearMode Clear;
    [Bound] public Color Background = Color.Black;

    /// <summary>Vertical field of view in degrees.</summary>
    [Bound] public float FieldOfView = 42;

    [Bound] public bool IsOrthographic;

    /// <summary>Half the height of the area that an orthographic camera sees.</summary>
    [Bound] public float OrthographicSize = 5;

    [Bound] public float Near = 0.15f;
    [Bound] public float Far = 400;

    /// <summary>Middle of the character who must stay visible. Objects in front of the character fade. Null if there is none.</summary>
    public Vector3? Sight;

    /// <summary>Middle of the opponent whom this character fights. Objects in front of the opponent fade too.</summary>
    public Vector3? Foe;

    /// <summary>
    /// Rock that hides the character who must stay visible sinks into the ground: 0 before it sinks, 1 when it no longer hides the
    /// character.
    /// </summary>
    public float Opening;

    /// <summary>Whether something else covers the whole image of this camera, so that the camera need not draw.</summary>
    public bool IsCovered;

    /// <summary>
    /// Whether hardly anything of the image is visible, so that the camera shows its previous image again instead of drawing a new one.
    /// </summary>
    public bool IsResting;

    internal readonly SightLine SightLine = new();

    /// <summary>Texture to draw on; null for the screen.</summary>
    [Bound] public RenderTexture? Target;

    /// <summary>The first active camera with the tag <see cref="MainTag"/>; null if there is none.</summary>
    public static Camera? Main => Live.Find(c => c.Object.Tag == MainTag);

    /// <summary>Active cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => Live;

    /// <summary>Size of the camera's image in pixels.</summary>
    public Vector2 PixelSize
    {
        get
        {
            var (width, height) = Target.Exists() ? (Target.Width, Target.Height) : (Screen.Main.Width, Screen.Main.Height);
            return Vector2.Max(Vector2.One, new(width * Viewport.Width, height * Viewport.Height));
        }
    }

    Vector2 PixelCorner => new Vector2(Viewport.X, Viewport.Y) / new Vector2(Viewport.Width, Viewport.Height) * PixelSize;

    /// <summary>
    /// Matrix from world to camera coordinates: x points right, y points up, and z is the distance in front of the camera.
    /// </summary>
    public Matrix4x4 View
    {
        get
        {
            var turned = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            return Matrix4x4.CreateTranslation(-Transform.Position) * turned;
        }
    }

    /// <summary>Matrix from camera to image coordinates, which range from -1 to 1 on all axes.</summary>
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
    /// Converts a point of the world to a position on the screen: pixels from the lower left corner, and the distance in front of the
    /// camera (negative behind it).
    /// </summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var flat = Vector4.Transform(new Vector4(seen, 1), Projection);
        var w = MathF.Abs(flat.W) < 1e-6f ? 1e-6f : flat.W;
        var at = PixelCorner + (new Vector2(flat.X, flat.Y) / w + Vector2.One) / 2 * PixelSize;
        return new(at, seen.Z);
    }

    /// <summary>Returns the ray from the camera through a pixel. All points on this ray appear at that pixel.</summary>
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

    /// <summary>Returns the point of the world that appears at a pixel, at a given distance in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 pixelAndDepth)
    {
        var (origin, direction) = ScreenToRay(new(pixelAndDepth.X, pixelAndDepth.Y));
        return origin + direction * ((pixelAndDepth.Z - Near) / Vector3.Dot(direction, Transform.Forward));
    }

    /// <summary>Draws an image immediately, even if the camera is disabled.</summary>
    public void Render() => Graphics.Render(this);

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    /// <summary>Sorts the active cameras by their drawing order. Cameras with equal numbers keep their order.</summary>
    internal static void Sort()
    {
        for (var i = 1; i < Live.Count; i++)
        {
            for (var at = i; at > 0 && Live[at - 1].Order > Live[at].Order; at--)
                (Live[at - 1], Live[at]) = (Live[at], Live[at - 1]);
        }
    }
}
