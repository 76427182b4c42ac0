/// <summary>Darkens characters between walls and under rock, to match the ground, which is darker there as well.</summary>
public sealed class SceneLightProbes : Component
{
    const float step = 4, EyeHeight = 1.2f, Reach = 12, LeastLight = 0.25f;
    const int Directions = 9;

    static readonly int WallMask = Layers.Mask("Ground");

    LightProbes? lightProbes;
    MapHeights heights = null!;

    public static void Create(SceneObject root, MapGround ground) => root.Add(new SceneLightProbes { heights = ground.Heights });

    public void SetLightProbes() => SceneSettings.LightProbes = lightProbes;

    protected override void OnStart()
    {
        lightProbes = Measure(heights);
        SetLightProbes();
    }

    protected override void OnDestroy()
    {
        if (SceneSettings.LightProbes == lightProbes)
            SceneSettings.LightProbes = null;
    }

    static LightProbes Measure(MapHeights heights)
    {
        var columns = (int)((heights.Columns - 1) * heights.Step / step) + 1;
        var rows = (int)((heights.Rows - 1) * heights.Step / step) + 1;
        var values = new float[columns * rows];
        for (var i = 0; i < values.Length; i++)
        {
            var x = heights.Corner.X + i % columns * step;
            var z = heights.Corner.Y + i / columns * step;
            values[i] = Openness(new(x, (heights.At(x, z) ?? 0) + EyeHeight, z));
        }
        return new(heights.Corner, step, columns, values);
    }

    // Brightness at a position: the more rays hit a wall or a roof, the darker it is. Low rays hit walls, steep ones hit roofs.
    static float Openness(Vector3 place)
    {
        var free = 0;
        for (var i = 0; i < Directions; i++)
        {
            var direction = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(i % 3 == 0 ? -70 : -35, i * 360f / Directions, 0)));
            if (Physics.Ray(place, direction, Reach, WallMask) is null)
                free++;
        }
        return float.Lerp(LeastLight, 1, (float)free / Directions);
    }
}
