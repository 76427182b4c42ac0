
/// <summary>Measures a map with the largest number of visible characters, all of them walking.</summary>
static class FieldFigures
{
    const int Characters = 75;

    public static IEnumerable<Figure> Take()
    {
        Graphics.Start(new CountingDevice());

        using (var file = File.OpenRead(Path.Combine(Measure.Content, "assets/map/field_0001.map")))
        {
            var map = MapScene.Read(new(file));
            map.Create();
            map.ApplyLight();
        }
        var camera = new SceneObject("camera").Add<Camera>();
        // -1 has all bits set, so the mask leaves no layer out.
        camera.Mask = -1;
        camera.Transform.Position = new(0, 12, -30);
        camera.Transform.LocalAngles = new(20, 0, 0);
        WindowPreview.Place(InterfaceFigures.MainScreen);
        var walkers = Enumerable.Range(0, Characters).Select(MakeWalker).ToList();
        // Loading has to be over before the measurement, or its cost would fall into the frames.
        StepUntil(() => walkers.TrueForAll(walker => !walker.isLoading));
        // Collects garbage before measuring, because the game does so behind the loading screen of a map.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

        var steps = 0;
        // Measure.Frame runs this before it starts its clock, so the figure holds what the moves
        // cause in the step, not the moves themselves. Each walker circles its place at a distance
        // of 1, by 0.02 radians a frame, so a round takes about 314 frames. Adding i keeps the
        // walkers out of step with each other.
        var frame = Measure.Frame(() =>
        {
            steps++;
            for (var i = 0; i < walkers.Count; i++)
                walkers[i].Transform.Position = PlaceOf(i) + new Vector3(MathF.Sin(steps * 0.02f + i), 0, MathF.Cos(steps * 0.02f + i));
        });
        yield return new($"A frame of a field with {Characters} characters on the move", frame.Milliseconds, "ms", 4);
        // Without an action nobody is moved any more, so this counts what a frame allocates while
        // the crowd stays in place.
        yield return new("An idle frame there allocates", Measure.Frame().Bytes, "bytes", 0);
        yield return new("Memory in the field", Environment.WorkingSet / 1e6, "MB", 330);
    }

    static AvatarPreviewPlayer MakeWalker(int number)
    {
        var walker = new SceneObject("walker").Add<AvatarPreviewPlayer>();
        walker.Transform.Position = PlaceOf(number);
        walker.DisplayStart(AvatarUtilBase.GetDefaultAvatar(1 + number % 2), null);
        return walker;
    }

    /// <summary>
    /// Fifteen stand in a row, 2 apart, with 4 between the rows: number 17 gets x = 2 * 2 - 15 =
    /// -11 and z = 1 * 4 = 4.
    /// </summary>
    static Vector3 PlaceOf(int number) => new(number % 15 * 2 - 15, 0, number / 15 * 4);

    static void StepUntil(Func<bool> isSo)
    {
        for (var i = 0; !isSo(); i++)
        {
            // With a sleep of at least a millisecond per round, this gives up after ten seconds or
            // more instead of waiting forever.
            if (i == 10_000)
                throw new InvalidOperationException("The field does not come to its end. Has ./play built the content?");
            System.Threading.Thread.Sleep(1);
            GameLoop.Step();
        }
    }
}
