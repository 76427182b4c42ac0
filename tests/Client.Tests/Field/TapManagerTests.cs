/// <summary>
/// Checks that TapManager tells a tap from a drag, for the mouse and for a finger. IsTap plays a
/// press, the movements and the release one frame at a time.
/// </summary>
public class TapManagerTests : GameTest
{
    [Fact]
    public void CameraDragIsNotTreatedAsTap()
    {
        GameLoop.Add(Phase.Input, Input.Sample);
        foreach (var isFinger in (bool[])[false, true])
        {
            Assert.True(IsTap(isFinger));
            // The drag ends only 1 away from where it began. It must still be rejected because of
            // the distance covered in between.
            Assert.False(IsTap(isFinger, new Vector2(300, 100), new Vector2(101, 100)));
        }
    }

    /// <summary>Presses at the first position, moves over the others and releases. Returns whether that counts as a tap.</summary>
    static bool IsTap(bool isFinger, params Vector2[] way)
    {
        // The last position is repeated for the release, so the pointer does not move in the frame
        // in which it is lifted.
        Vector2[] all = [new(100, 100), .. way, way is [.., var last] ? last : new(100, 100)];
        for (var i = 0; i < all.Length; i++)
        {
            var isFirst = i == 0;
            var isLast = i == all.Length - 1;
            if (isFinger)
                Input.SetFinger(0, isFirst ? TouchPhase.Began : isLast ? TouchPhase.Ended : TouchPhase.Moved, all[i]);
            else
                Input.MoveMouse(all[i]);
            if (!isFinger && (isFirst || isLast))
                Input.SetKey(KeyCode.Mouse0, isFirst);
            GameLoop.Step();
        }
        return TapManager.GetTapPosition(out var place) && place == all[^1];
    }
}
