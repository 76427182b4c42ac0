using Engine;

namespace ContentTool.Models;

/// <summary>Cloth that hangs from a bone follows both thighs, the more the lower it is, and below the knees the shins as well.</summary>
public sealed record Skirt(int Bone, int Left, int Right, int LeftShin, int RightShin, float Top, float Bottom);

/// <summary>What a model means to the map on which it stands.</summary>
public sealed class Scenery
{
    /// <summary>Round and square things that bodies run into.</summary>
    public List<(Vector3 Foot, float Radius, float Height, bool HasLid)> Posts { get; } = [];
    public List<(Vector3 Foot, float HalfWidth, float HalfDepth, float Height, float Turn)> Blocks { get; } = [];

    /// <summary>Where somebody sits, and the direction in which he looks.</summary>
    public List<(Vector3 Place, float Turn)> Seats { get; } = [];

    /// <summary>Where other things can stand on it, and how they are turned.</summary>
    public List<(Vector3 Place, float Turn)> Spots { get; } = [];

    /// <summary>Whether ways lead over its middle by a jump.</summary>
    public bool CanBeJumped { get; set; }

    /// <summary>Lamps that are lit at night.</summary>
    public List<(Vector3 Place, Vector3 Color, float Range)> Lights { get; } = [];

    /// <summary>Effects that belong to it, by their paths.</summary>
    public List<(string Path, Vector3 Place)> Effects { get; } = [];

    /// <summary>How fast it turns around its own axes, in degrees a second.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>The lamps as the game sees them.</summary>
    public IEnumerable<MapLamp> GetLamps(float size, Func<Vector3, Vector3>? place = null) => Lights.Select(light =>
        new MapLamp(Sketch.Mirror(place?.Invoke(light.Place) ?? light.Place * size), light.Color * light.Color * 2.6f, light.Range * size));
}

/// <summary>All that the text of a model says.</summary>
public sealed class ModelPlan(string path)
{
    /// <summary>Where the game looks for it.</summary>
    public string Path { get; } = path;
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public Bones Bones { get; set; } = new();
    public List<ClayPart> Parts { get; } = [];

    /// <summary>What is usually worn with it: it throws shade but is no part of the model.</summary>
    public List<ClayPart> Neighbours { get; } = [];

    /// <summary>Pieces that are no clay, drawn for a size of a pixel; 0 is from near.</summary>
    public List<Action<Sketch, float>> Pieces { get; } = [];

    public Scenery Scenery { get; } = new();

    /// <summary>The room whose covering this is.</summary>
    public Chamber? Chamber { get; set; }

    /// <summary>How a thing is drawn that belongs to a place; empty for bodies.</summary>
    public string Shader { get; set; } = "";

    public Skirt? Skirt { get; set; }

    /// <summary>A hair style, which looks different under a hat.</summary>
    public bool IsHair { get; set; }

    /// <summary>Whether this body wears a hat of its own.</summary>
    public bool HasHat { get; set; }

    /// <summary>How large the model is in the game for each metre of its text.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Turns the whole model: weapons are written as they hang in the hand.</summary>
    public Quaternion Turn { get; set; } = Quaternion.Identity;

    /// <summary>Motion files whose motions the model brings along, and which of them; none named means all.</summary>
    public List<(string Path, string[] Names)> Motions { get; } = [];
}
