/// <summary>The player's character and its camera move smoothly on the screen, at any frame rate.</summary>
public sealed class PlayerSmoothnessTests : PlayerTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(25)]
    public void CharacterSlidesSmoothlyAlongSegmentedWall(float turn)
    {
        own.SetAvatar(new("model"), null, Config.GraphicConfig.QualityType.Low);
        for (var i = 0; i < 30; i++)
        {
            var piece = new SceneObject("piece") { Layer = Layers.Find("Ground") };
            piece.Transform.LocalRotation = Angles.Yaw(turn);
            piece.Transform.Position = Vector3.Transform(new(1, 0, i * 0.5f), Angles.Yaw(turn));
            piece.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(0.3f, 2, 0.5f) });
        }
        Input.SetKey(KeyCode.W, true);
        Input.SetKey(KeyCode.D, true);
        Play(0.6);
        var place = own.avatarObject!.Transform.Position;
        var speed = default(Vector3?);
        for (var frame = 0; frame < 50; frame++)
        {
            Play(Frame);
            var now = (own.avatarObject.Transform.Position - place) / Frame;
            Assert.InRange((now - (speed ?? now)).Length(), 0, 0.3f);
            Assert.InRange(now.Length(), 3, 5.5f);
            place = own.avatarObject.Transform.Position;
            speed = now;
        }
    }
}
