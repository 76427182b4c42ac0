/// <summary>A cat on the keyboard, in a field with monsters.</summary>
public sealed class RandomInputTests : FieldJourney
{
    const int Meadow = 10101;
    const double Seconds = 30;

    static readonly KeyCode[] keys =
    [
        KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.UpArrow, KeyCode.LeftArrow, KeyCode.V, KeyCode.C, KeyCode.X, KeyCode.Z, KeyCode.Space, KeyCode.E,
        KeyCode.B, KeyCode.Q, KeyCode.Keypad5, KeyCode.Keypad4, KeyCode.Keypad8, KeyCode.Mouse0, KeyCode.Mouse1,
    ];

    [Fact]
    public void NothingThatThePlayerPressesIsAnError()
    {
        EnterField();
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        GameRandom.Seed(7);
        var middle = new Vector2(Screen.Main.Width, Screen.Main.Height) / 2;
        for (var end = Clock.Now + Seconds; Clock.Now < end;)
        {
            Input.SetKey(keys[GameRandom.Range(0, keys.Length)], GameRandom.Range(0, 3) > 0);
            if (GameRandom.Range(0, 4) == 0)
                Input.MoveMouse(middle + new Vector2(GameRandom.Range(-300f, 300f), GameRandom.Range(-200f, 200f)));
            if (GameRandom.Range(0, 30) == 0)
                Input.TurnWheel(new(0, GameRandom.Range(-2, 3)));
            for (var frame = GameRandom.Range(1, 12); frame > 0; frame--)
                Step();
            var (place, eye) = (Own.Transform.Position, Camera.Main!.Transform.Position);
            Assert.True(float.IsFinite(eye.LengthSquared()) && MathF.Abs(place.Y) < 30, $"at {place}, seen from {eye}");
        }
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
