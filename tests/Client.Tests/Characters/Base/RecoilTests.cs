/// <summary>
/// Checks that a hit shifts the avatar's model for a moment while the character's own position
/// stays the same, and that the model then returns exactly.
/// </summary>
public class RecoilTests : PlayerTest
{
    [Fact]
    public void HitRecoilMovesModelButNotCharacterPosition()
    {
        own.SetAvatar(new("model"), null, Config.GraphicConfig.QualityType.Low);
        Play(0.5);
        var body = own.avatarObject!.Transform;
        var place = own.Transform.Position;
        var rest = body.Position;

        // The hit comes from the negative x side, so the model is pushed towards positive x.
        own.Recoil(place - Vector3.UnitX);
        Play(Frame);
        Assert.InRange(body.Position.X - rest.X, 0.1f, 0.5f);
        Assert.Equal(place, own.Transform.Position);

        Play(0.5);
        Assert.Equal(rest, body.Position);
    }
}
