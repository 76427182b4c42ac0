using static Config.ControlConfig;

public sealed class CameraEffectTests : CameraTest
{
    public CameraEffectTests() => Play(Frame);

    static float Nearness => 13 - Vector3.Distance(eye.Position, own.Transform.Position + new Vector3(0.3f, 1.8f, 0));

    public override void Dispose()
    {
        GlobalResources.instance.cameraZoomData.Clear();
        base.Dispose();
    }

    [Fact]
    public void CameraShakeEndsWithoutChangingView()
    {
        follower.CallShake(0, 0.4f, 2, 0.1f, 4, 0.1f, allowOverwrite: false, usePlaybackRate: false);
        Play(0.1);
        Assert.Equal((25f, 4f), (MathF.Round(Look.pitch), MathF.Round(Look.yaw)));
        // Starts a camera shake that other shakes cannot replace. The player cannot turn the camera while it lasts.
        follower.CallShake(0, 9, 20, 0.1f, 20, 0.1f, allowOverwrite: true, usePlaybackRate: false);
        Play(0.2, new(0.3f, 0));
        Assert.Equal((21f, -4f), (MathF.Round(Look.pitch), MathF.Round(Look.yaw)));
        Play(0.2);
        Assert.Equal((23f, 0f), (MathF.Round(Look.pitch, 2), MathF.Round(Look.yaw, 2)));

        control.cameraShakeType = CameraShakeType.None;
        follower.CallShake(0, 1, 5, 0.1f, 5, 0.1f, allowOverwrite: true, usePlaybackRate: false);
        Play(0.1);
        Assert.Equal(0, Look.yaw, 0.01);
    }

    [Fact]
    public void CameraZoomMovesCloserAndReturns()
    {
        follower.CallZoom(0, 0.2f, 20, 0, usePlaybackRate: false);
        Play(0.1);
        Assert.Equal(10, Nearness, 0.1);
        Play(0.1);
        Assert.Equal(10.5, Nearness, 0.1);
        Play(0.1);
        Assert.InRange(Nearness, 4, 7);
        Play(0.2);
        Assert.Equal(0, Nearness, 0.01);
    }

    [Fact]
    public void EffectControlsCameraWhileVisible()
    {
        Play(Frame, zoom: 3);
        var effect = new SceneObject("effect") { Transform = { Position = new(8, 0, 0) } };
        effect.Add(new CameraEffectAttach { fixedDistance = 5 });
        Play(1);
        Assert.Equal(5, Vector3.Distance(eye.Position, new(8.3f, 1.8f, 0)), 0.05f);
        effect.DestroyNow();
        Play(1);
        Assert.Equal(3, Nearness, 0.05f);
    }

    [Fact]
    public void CircularCameraZoomSequenceEnds()
    {
        GlobalResources.instance.cameraZoomData.Fill(new CameraZoomElement { cameraId = 1, existTime = 0.1f, distance = 1, linkedCameraZoomID = 1 });
        follower.CallZoom(GlobalResources.instance.cameraZoomData.Find(1), usePlaybackRate: false);
        Play(1);
        Assert.True(Nearness > 5);
        Play(2);
        Assert.Equal(0, Nearness, 0.01);
    }

    [Fact]
    public void CameraFadeDarkensAndClears()
    {
        follower.CallFade(1, usePlaybackRate: false);
        var screen = eye.Object.Children[0];
        Play(0.5);
        Assert.Equal(0.8, Darkness(), 0.05);
        Play(0.8);
        follower.CallFade(1, usePlaybackRate: false);
        Play(0.9);
        Assert.Equal(0.8, Darkness(), 0.05);
        Play(0.7);
        Assert.False(screen.Active);

        double Darkness() => screen.Get<MeshRenderer>()!.SharedMaterial!.Get("_TintColor").W;
    }
}
