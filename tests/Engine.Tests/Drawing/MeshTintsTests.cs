namespace Engine.Tests.Drawing;

public sealed class MeshTintsTests
{
    [Theory]
    [InlineData(0x800000ff, 0x80604020)]
    [InlineData(0x80ff0000, 0x80908070)]
    [InlineData(0x80000080, 0x80604020)]
    [InlineData(0x8000007f, 0x8000007f)]
    [InlineData(0xff0064c8, 0xff0064c8)]
    [InlineData(0x12345678, 0x12345678)]
    public void OnlyMarkedVerticesTakePlayerColours(uint corner, uint expected) =>
        Assert.Equal(expected, MeshTints.Apply(corner, Color.Rgb(0x204060), Color.Rgb(0x708090)));

    [Fact]
    public void SkinAndHairShadesFollowPlayerColours()
    {
        var skin = Color.Rgb(0xe0c0a0);
        var hair = Color.Rgb(0x8090a0);
        uint Of(Vector3 mark) => MeshTints.Apply(MeshVertex.Pack(mark), skin, hair);
        Assert.True((Of(MeshTints.Skin(0.4f)) >> 8 & 255) < (Of(MeshTints.Skin(0)) >> 8 & 255));
        Assert.Equal(0x80 / 2.0, Of(MeshTints.Hair(0.5f)) & 255, 2.0);
        Assert.Equal(MeshVertex.Pack(new(0x80 / 255f, 0x90 / 255f, 0xa0 / 255f)), Of(MeshTints.Hair(1)));
    }
}
