public class TapManagerTests : GameTest
{
    [Fact]
    public void ACameraThatWasTurnedIsNoTap()
    {
        GameLoop.Add(Phase.Input, Input.Sample);
        Assert.True(IsTap());
        Assert.False(IsTap(new Vector2(300, 100), new Vector2(101, 100)));
        Input.TouchSupported = true;
        Assert.True(IsTap());
        Assert.False(IsTap(new Vector2(300, 100), new Vector2(101, 100)));
    }

    /// <summary>Presses at the first position, moves over the others and releases. Returns whether that counts as a tap.</summary>
    static bool IsTap(params Vector2[] way)
    {
        Vector2[] all = [new(100, 100), .. way, way is [.., var last] ? last : new(100, 100)];
        for (var i = 0; i < all.Length; i++)
        {
            var isFirst = i == 0;
            var isLast = i == all.Length - 1;
            Input.MoveMouse(all[i]);
            if (isFirst || isLast)
                Input.SetKey(KeyCode.Mouse0, isFirst);
            Input.SetFinger(0, isFirst ? TouchPhase.Began : isLast ? TouchPhase.Ended : TouchPhase.Moved, all[i]);
            GameLoop.Step();
        }
        return TapManager.GetTapPosition(out var place) && place == all[^1];
    }
}
