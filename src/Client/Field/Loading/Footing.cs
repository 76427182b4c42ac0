/// <summary>Knows how steps sound on the ground of the map.</summary>
public sealed class Footing : Component
{
    /// <summary>Anybody this far above the land stands on something that was built.</summary>
    const float Built = 0.2f;

    static Footing? _current;

    MapHeights _land = null!;

    public static void Create(SceneObject map, MapGround ground) => map.Add<Footing>()._land = ground.Heights;

    /// <summary>The sound of a foot at a place, or none where there is no land.</summary>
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
