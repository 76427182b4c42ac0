using Engine;

namespace ContentTool.Models;

/// <summary>
/// Cloth that hangs from a bone, such as a skirt. The lower a point of it is, the more it follows the thighs, and below the knees also the
/// shins.
/// </summary>
public sealed record Skirt(int Bone, int Left, int Right, int LeftShin, int RightShin, float Top, float Bottom);

/// <summary>Properties of a model that matter to the map on which it stands.</summary>
public sealed class Scenery
{
    /// <summary>Round and square obstacles that the model puts on the map.</summary>
    public List<(Vector3 Foot, float Radius, float Height, bool HasLid)> Posts { get; } = [];
    public List<(Vector3 Foot, float HalfWidth, float HalfDepth, float Height, float Turn)> Blocks { get; } = [];

    /// <summary>Seats, with the direction in which a seated character looks.</summary>
    public List<(Vector3 Place, float Turn)> Seats { get; } = [];

    /// <summary>Positions where other objects can be put on the model, and the rotation of those objects.</summary>
    public List<(Vector3 Place, float Turn)> Spots { get; } = [];

    /// <summary>Whether characters can jump over the middle of the model.</summary>
    public bool CanBeJumped { get; set; }

    /// <summary>Lamps of the model, which are lit at night.</summary>
    public List<(Vector3 Place, Vector3 Color, float Range)> Lights { get; } = [];

    /// <summary>Visual effects that belong to the model: their paths and positions.</summary>
    public List<(string Path, Vector3 Place)> Effects { get; } = [];

    /// <summary>Speed at which the model turns around its own axes, in degrees a second.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>The lamps in the format and the coordinates of the game.</summary>
    public IEnumerable<MapLamp> GetLamps(float size, Func<Vector3, Vector3>? place = null) => Lights.Select(light =>
        new MapLamp(Sketch.Mirror(place?.Invoke(light.Place) ?? light.Place * size), light.Color * light.Color * 2.6f, light.Range * size));
}

/// <summary>Everything that the text of a model describes.</summary>
public sealed class ModelPlan(string path)
{
    /// <summary>Path from which the game loads the model.</summary>
    public string Path { get; } = path;
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public Bones Bones { get; set; } = new();
    public List<ClayPart> Parts { get; } = [];

    /// <summary>Parts that are usually worn with the model. They shade it, but do not belong to it.</summary>
    public List<ClayPart> Neighbours { get; } = [];

    /// <summary>
    /// Functions that draw the pieces that are not made of soft shapes. They receive the size of a pixel, which is 0 for the finest level
    /// of detail.
    /// </summary>
    public List<Action<Sketch, float>> Pieces { get; } = [];

    public Scenery Scenery { get; } = new();

    /// <summary>Room for which this model is the wallpaper, flooring or ceiling.</summary>
    public Chamber? Chamber { get; set; }

    /// <summary>Shader of objects that stand on maps; empty for characters.</summary>
    public string Shader { get; set; } = "";

    public Skirt? Skirt { get; set; }

    /// <summary>Whether the model is a hairstyle, which has another mesh under a hat.</summary>
    public bool IsHair { get; set; }

    /// <summary>Whether this character model already includes a hat.</summary>
    public bool HasHat { get; set; }

    /// <summary>Scale of the model: metres in the game per metre in its text.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Rotation of the whole model. Weapons are described as they hang in the hand.</summary>
    public Quaternion Turn { get; set; } = Quaternion.Identity;

    /// <summary>
    /// Animation files that belong to the model, with the names of the animations that it uses. Without names it uses all of them.
    /// </summary>
    public List<(string Path, string[] Names)> Motions { get; } = [];
}
