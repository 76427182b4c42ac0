/// <summary>Chooses the sound of footsteps by the type of ground.</summary>
public sealed class Footing : Component
{
    /// <summary>Metres above the terrain from which on a character counts as standing on a building or a bridge.</summary>
    const float Built = 0.2f;

    static Footing? _current;

    MapHeights _land = null!;

    public static void Create(SceneObject map, MapGround ground) => map.Add<Footing>()._land = ground.Heights;

    /// <summary>Returns the sound of a footstep at a position; null where there is no terrain.</summary>
    public static string? SoundAt(Vector3 foot)
    {
        if (!_current.Exists() || _current._land.At(foot.X, foot.Z) is not { } height)
            return null;
        return foot.Y > height + Built ? "Sound/205_STEP_WOOD" : _current._land.FloorAt(foot.X, foot.Z) switch
        {
            MapFloor.Stone => "Sound/202_STEP_STONE",
            MapFloor.Earth => "Sound/207_STEP_EARTH",
            MapFloor.Planks => "Sound/205_STEP_WOOD",
            _ => "Sound/201_STEP_GRASS",
        };
    }

    protected override void OnCreate() => _current = this;
}
