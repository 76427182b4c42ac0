/// <summary>
/// Checks that camera movement depends on the input and not on the frame rate. A drag of equal
/// length is split over different numbers of frames, and a pad button is held for about the same
/// time at different rates.
/// </summary>
public class CameraDragTests : HudTest
{
    [Theory]
    [InlineData(12)]
    [InlineData(2)]
    // With only one frame, the whole movement happens in the frame in which the button is released.
    [InlineData(1)]
    public void CameraDragTurnsEquallyFarAtAnyFrameCount(int frames)
    {
        own.playerCamera.Enabled = true;
        own.playerCamera.ResetRotation();
        Vector2 begin = new(800, 700);
        Input.MoveMouse(begin);
        Step(2);
        var before = Camera.Main!.Transform.WorldAngles.Y;
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Input.MoveMouse(begin + new Vector2(384f * i / frames, 0));
            // The last part of the movement gets no frame of its own, so it shares one with the
            // release.
            if (i < frames)
                Step();
        }
        Input.SetKey(KeyCode.Mouse0, false);
        Step(3);
        Assert.Equal(54, Angles.Difference(before, Camera.Main.Transform.WorldAngles.Y), 0.5f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void GamepadCameraZoomIsEqualAtEveryFrameRate(int rate)
    {
        Input.AttachPad(0);
        own.playerCamera.Enabled = true;
        own.playerCamera.ResetDistance();
        Step(2);
        var before = own.playerCamera.Distance;
        Input.SetPad(0, PadAxis.CrossY, 1);
        // Holds the button for a fifth of a second. The division drops the remainder, so 144 gives
        // 28 frames or 0.194 seconds, which the tolerance must absorb.
        for (var i = 0; i < rate / 5; i++)
            GameLoop.Step(1.0 / rate);
        Input.SetPad(0, PadAxis.CrossY, 0);
        Assert.Equal(2, before - own.playerCamera.Distance, 0.4f);
    }
}
