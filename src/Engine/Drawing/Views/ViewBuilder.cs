namespace Engine;

/// <summary>Collects everything that a camera sees into a view.</summary>
static class ViewBuilder
{
    /// <summary>
    /// Half the height of the visible area at a distance of one metre, for the usual field of view. The distances of all levels of detail
    /// are meant for this field of view.
    /// </summary>
    static readonly float UsualSlope = Projections.Slope(42);

    /// <summary>
    /// Number of frames, and camera movement in metres, after which a kept shadow map is drawn again, because leaves and the sun move.
    /// </summary>
    const int KeptFrames = 30;
    const float KeptWay = 3;

    /// <summary>
    /// Least radius, in half pixels, at which cords and other very thin parts of a mesh are drawn, so that they stay visible from far away.
    /// It is above 1, because cords have only three sides, which lie closer to the middle than their corners.
    /// </summary>
    const float ThinnestString = 1.2f;

    static readonly Seen Seen = new();
    static (Camera? Camera, Vector3 Place, Vector3 Ahead, float Pixel, long Frame, Matrix4x4 ToShadow) _shadows;

    public static void Build(DrawView view, Camera camera, RenderTexture? target, DrawQuality quality)
    {
        view.Start(camera, target, quality);
        var toPicture = camera.View * camera.Projection;
        SetLight(ref view.Light, camera, toPicture);
        view.Light.Up.W = ThinnestString * Projections.Slope(camera.FieldOfView) / view.Pixels.Height;

        var hasShadows = quality.ShadowMap > 0 && camera is { IsOrthographic: false, Target: null };
        if (hasShadows)
            SetShadow(ref view.Light, camera, quality);
        view.KeepsShadows = hasShadows && KeepShadows(ref view.Light, camera, quality);

        Seen.View = view;
        Seen.Camera = camera;
        Seen.Quality = quality;
        Seen.Picture = new(toPicture);
        Seen.HasShadows = hasShadows;
        Seen.KeepsShadows = view.KeepsShadows;
        Seen.Shadow = hasShadows ? new(view.Light.ToShadow) : default;
        // Images inside windows show a single model, which is always drawn in full detail.
        var detail = camera.Target is null ? quality.Detail : 1;
        Seen.Reach = MathF.Sqrt(detail);
        Seen.OwnDistanceFactor = camera.IsOrthographic ? 0 : Projections.Slope(camera.FieldOfView) / UsualSlope;
        Seen.DistanceFactor = Seen.OwnDistanceFactor / detail;
        Seen.Probes = camera.Target is null ? SceneSettings.LightProbes : null;
        Seen.Sight = camera.SightLine;
        camera.SightLine.Begin(camera);
        foreach (var renderer in Renderer.Live)
        {
            if ((camera.Mask & 1 << renderer.Object.Layer) != 0)
                renderer.Draw(Seen);
        }
        view.Finish();
    }

    static bool KeepShadows(ref ViewLight light, Camera camera, DrawQuality quality)
    {
        if (!quality.KeepsShadows)
        {
            // This quality draws shadows of its own on the kept map.
            _shadows = default;
            return false;
        }
        var place = camera.Transform.Position;
        var ahead = camera.Transform.Forward;
        if (_shadows.Camera == camera && _shadows.Pixel == light.Shadow.X && Clock.Frame - _shadows.Frame is >= 0 and < KeptFrames
            && Vector3.Distance(place, _shadows.Place) < KeptWay && Vector3.Dot(ahead, _shadows.Ahead) > 0.97f)
        {
            light.ToShadow = _shadows.ToShadow;
            return true;
        }
        _shadows = (camera, place, ahead, light.Shadow.X, Clock.Frame, light.ToShadow);
        return false;
    }

    static void SetLight(ref ViewLight light, Camera camera, in Matrix4x4 toPicture)
    {
        var day = SceneSettings.Daylight;
        var at = camera.Transform;
        var size = camera.PixelSize;
        var slope = Projections.Slope(camera.FieldOfView);
        light.ToPicture = toPicture;
        light.ToShadow = default;
        light.Shadow = default;
        light.Eye = new(at.Position, (float)(Clock.GameTime % 3600));
        var nearness = camera.Sight is { } seen ? 1 / Math.Max(Vector3.Distance(seen, at.Position), 1) : 0;
        light.Sight = new(camera.Sight ?? default, camera.Sight is null ? 0 : camera.Opening);
        light.Right = new(at.Right * slope * size.X / size.Y, nearness);
        light.Up = new(at.Up * slope, 0);
        light.Forward = new(at.Forward, day.Moonlight);

        var ambient = SceneSettings.AmbientLight;
        var tint = new Vector3(ambient.R, ambient.G, ambient.B) / 0.2f;
        var direction = day.Direction;
        var sun = day.Sun;
        var lamps = 0;
        foreach (var lamp in Light.Live)
        {
            if (lamp.IsSun)
            {
                direction = -lamp.Transform.Forward;
                sun = day.Sun * lamp.Shine;
            }
            else
                Insert(ref light, lamp, ref lamps);
        }
        light.SunDirection = new(direction, day.Exposure);
        light.Sun = new(sun, SceneSettings.HaloStrength * 2);
        light.Sky = new(day.Sky * tint, day.Stars);
        light.Ground = new(day.Ground * tint, lamps);

        var sky = SceneSettings.Skybox;
        Vector4 Own(string name, Vector3 usual) => sky.Exists() && sky.Values.TryGetValue(name, out var own) ? own : new(usual, 0);
        light.Zenith = Own("_Zenith", day.Zenith);
        light.Horizon = Own("_Horizon", day.Horizon);
        light.Glow = Own("_Glow", day.Glow);
        // Fog is left out for cameras of the interface, whose objects have a distance only for the drawing order.
        light.Fog = camera.IsOrthographic ? default : SceneSettings.Fog
            ? new((int)SceneSettings.FogMode, SceneSettings.FogDensity, SceneSettings.FogStart, SceneSettings.FogEnd)
            : new(0, day.Haze, 0, 0);
        var fog = SceneSettings.FogColor;
        light.FogColor = new(MathF.Pow(fog.R, 2.2f) / day.Exposure, MathF.Pow(fog.G, 2.2f) / day.Exposure, MathF.Pow(fog.B, 2.2f) / day.Exposure, fog.A);
    }

    /// <summary>
    /// Inserts a lamp into the list of the nearest lamps, which is sorted by the distance from the camera to the edge of each lamp's light.
    /// </summary>
    static void Insert(ref ViewLight light, Light lamp, ref int count)
    {
        var eye = light.Eye.AsVector3();
        var place = lamp.Transform.Position;
        var distance = Vector3.Distance(place, eye) - lamp.Range;
        var at = count;
        while (at > 0 && Vector3.Distance(light.LampPlaces[at - 1].AsVector3(), eye) - light.LampPlaces[at - 1].W > distance)
            at--;
        if (at == ViewLight.MostLamps)
            return;
        count = Math.Min(count + 1, ViewLight.MostLamps);
        for (var i = count - 1; i > at; i--)
        {
            light.LampPlaces[i] = light.LampPlaces[i - 1];
            light.LampColors[i] = light.LampColors[i - 1];
        }
        light.LampPlaces[at] = new(place, lamp.Range);
        light.LampColors[at] = new(lamp.Shine, 0);
    }

    static void SetShadow(ref ViewLight light, Camera camera, DrawQuality quality)
    {
        var pixels = quality.ShadowMap;
        const float depth = 60;
        var half = SceneSettings.ShadowDistance * quality.ShadowReach;
        var ahead = (camera.Transform.Forward with { Y = 0 }).Normalised();
        var middle = camera.Transform.Position + camera.Transform.Forward * half * 0.3f + ahead * half * 0.5f;
        var turned = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Angles.Look(-light.SunDirection.AsVector3())));

        // Moves the shadow map by whole pixels only, so that the edges of shadows do not flicker while the camera moves.
        var at = Vector3.Transform(middle, turned);
        var step = 2 * half / pixels;
        at = new(MathF.Floor(at.X / step) * step, MathF.Floor(at.Y / step) * step, at.Z);
        light.ToShadow = turned * Matrix4x4.CreateTranslation(-at) * Projections.Orthographic(half, half, -depth, depth);
        light.Shadow = new(1f / pixels, quality.SoftShadows ? 1 : 0, 1.8f * step, 0);
    }
}
