/// <summary>Lets bodies be darker between walls and under rock, as the ground is there.</summary>
public sealed class SceneLightProbes : Component
{
    const float step = 4, eyeHeight = 1.2f, reach = 12, leastLight = 0.25f;
    const int directions = 9;

    static readonly int wallMask = Layers.Mask("Ground");

    LightProbes? lightProbes;
    MapHeights _heights = null!;

    public static void Create(SceneObject root, MapGround ground) => root.Add(new SceneLightProbes { _heights = ground.Heights });

    public void SetLightProbes() => SceneSettings.LightProbes = lightProbes;

    protected override void OnStart()
    {
        lightProbes = Measure(_heights);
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
            values[i] = Openness(new(x, (heights.At(x, z) ?? 0) + eyeHeight, z));
        }
        return new(heights.Corner, step, columns, values);
    }

    // The low ones see walls, the high ones roofs.
    static float Openness(Vector3 place)
    {
        var free = 0;
        for (var i = 0; i < directions; i++)
        {
            var direction = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(i % 3 == 0 ? -70 : -35, i * 360f / directions, 0)));
            if (Physics.Ray(place, direction, reach, wallMask) is null)
                free++;
        }
        return float.Lerp(leastLight, 1, (float)free / directions);
    }
}
