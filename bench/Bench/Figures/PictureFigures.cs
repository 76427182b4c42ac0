using Engine.Sdl;

/// <summary>What it costs to draw the places of the game, in the size in which its window opens.</summary>
static class PictureFigures
{
    public static IEnumerable<Figure> Take()
    {
        GameLoop.Reset();
        using var window = new SdlWindow("figures", offscreen: true);
        using var device = new GlDevice(window.Gl, window);
        Screen.Main = window;
        foreach (var place in (string[])["town", "field"])
        {
            Graphics.Start(device);
            Graphics.Quality = device.IsSoftware ? DrawQuality.Plain : DrawQuality.High;
            Enter($"{place}_0001");
            // Reading the picture waits until it is drawn.
            GameLoop.Add(Phase.EndOfFrame, () => device.Read(null));
            yield return new($"A picture of the {place}{(device.IsSoftware ? " without a graphics card" : "")}", Measure.Frame(frames: 40).Milliseconds, "ms", 33);
            GameLoop.Reset();
        }
        Screen.Main = new();
    }

    /// <summary>Looks at the place at which players arrive, from where their camera stands.</summary>
    static void Enter(string name)
    {
        using var file = File.OpenRead(Path.Combine(Measure.Content, $"assets/map/{name}.map"));
        var map = MapScene.Read(new(file));
        map.Create();
        map.ApplyLight();
        var entrance = map.Ground.Find("entrance").First();
        var camera = new SceneObject("camera").Add<Camera>().Transform;
        camera.LocalAngles = new(12, entrance.Yaw, 0);
        camera.Position = entrance.Position + new Vector3(0, 1.8f, 0) - camera.Forward * 13;
    }
}
