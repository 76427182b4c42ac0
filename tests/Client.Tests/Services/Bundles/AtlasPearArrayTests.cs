using System.Text;

public sealed class AtlasPearArrayTests
{
    static SpriteAtlas Atlas(string name, params string[] sprites) =>
        SpriteAtlas.Read(name, Encoding.UTF8.GetBytes(string.Join('\n', sprites.Select(sprite => $"{sprite}\tkit/none"))));

    [Fact]
    public void FirstAtlasContainingSpriteIsUsed()
    {
        var first = Atlas("a", "cut");
        var second = Atlas("b", "cut", "heal");
        var pears = new AtlasPearArray(null, first, second);
        Assert.Equal([null, null, first, null], [pears.GetPear(-1)?.color_atlas, pears.GetColorAtlas(0), pears.GetColorAtlas(1), pears.GetColorAtlas(3)]);
        Assert.Equal([first, second, null], [pears.GetColorAtlas("cut"), pears.GetColorAtlas("heal"), pears.GetColorAtlas("jump")]);
    }
}
