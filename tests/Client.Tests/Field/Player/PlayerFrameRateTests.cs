public sealed class PlayerFrameRateTests : PlayerTest
{
    const int Beats = 15;

    // Keys to hold one after the other, each with its duration in fifteenths of a second.
    static readonly (KeyCode[] keys, int beats)[] Way =
    [
        ([KeyCode.W], 13), ([KeyCode.W, KeyCode.D], 20), ([KeyCode.D], 17), ([], 4), ([KeyCode.S, KeyCode.D], 11), ([KeyCode.A], 31), ([KeyCode.W], 22),
    ];

    [Theory]
    [InlineData(15)]
    [InlineData(30)]
    [InlineData(240)]
    public void SameInputLeadsToSamePositionAtEveryFrameRate(int rate)
    {
        Wall(3, 6, 8, 0.4f);
        Wall(-6, 2, 1, 30);
        var expected = Walk(60);
        Assert.InRange(Vector3.Distance(expected, Walk(rate)), 0, 0.05f);
    }

    [Theory]
    [InlineData(KeyCode.W, 1.1f)]
    [InlineData(KeyCode.E, 5.2f)]
    public void KeyTappedDuringHitchMovesPlayerOnlySlightly(KeyCode key, float farthest)
    {
        Input.SetKey(key, true);
        GameLoop.Step(1);
        Input.SetKey(key, false);
        Play(1);
        Assert.InRange(own.Transform.Position.Length(), 0.5f, farthest);
    }

    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(0.3)]
    [InlineData(2)]
    public void JumpLeadsAboutEquallyFarInHitch(double frame)
    {
        Input.SetKey(KeyCode.W, true);
        Input.SetKey(KeyCode.Space, true);
        GameLoop.Step(frame);
        Input.SetKey(KeyCode.W, false);
        Input.SetKey(KeyCode.Space, false);
        Play(2);
        Assert.InRange(own.Transform.Position.Length(), 4, 5);
    }

    [Fact]
    public void PortalIsEnteredEvenIfHitchEndsInItsMiddle()
    {
        SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(0, 0, 1.15f));
        Input.SetKey(KeyCode.W, true);
        GameLoop.Step(1);
        Input.SetKey(KeyCode.W, false);
        Play(0.1);
        Assert.Single(Heard<PortalTouchRequestPacket>());
    }

    static Vector3 Walk(int rate)
    {
        Clock.TargetFrameRate = rate;
        own.SetPositionImmediate(Vector3.Zero, default);
        GameLoop.Step(1.0 / Beats);
        foreach (var (keys, beats) in Way)
        {
            foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D])
                Input.SetKey(key, keys.Contains(key));
            for (var frame = 0; frame < beats * rate / Beats; frame++)
                GameLoop.Step(1.0 / rate);
        }
        for (var frame = 0; frame < rate; frame++)
            GameLoop.Step(1.0 / rate);
        return own.Transform.Position;
    }
}
