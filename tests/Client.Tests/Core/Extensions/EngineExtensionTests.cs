/*
 * Checks small additions to engine types: colours, transforms, layers, sprites, stopwatches and
 * web requests. The tests are independent of each other and compare the changed object with values
 * worked out by hand.
 */
using KilnEngineExtension.Color;
using KilnEngineExtension.Networking.KilnWebRequest;
using KilnEngineExtension.Sprite;
using SystemExtension.Diagnostics.Stopwatch;

public class EngineExtensionTests : GameTest
{
    /// <summary>
    /// The channel 0.5 becomes hex 80 and 0.3 becomes 4C, while -0.2 and 1.7 are limited to 00 and
    /// FF. The alpha of 0.25 leaves no trace in the code.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0, "#FF8000")]
    [InlineData(-0.2f, 1.7f, 0.3f, "#00FF4C")]
    public void HtmlColourCodeClampsChannelsAndOmitsAlpha(float r, float g, float b, string code) => Assert.Equal(code, new Color(r, g, b, 0.25f).ToHtmlCode());

    [Fact]
    public void PositionAndScaleComponentsChangeSeparately()
    {
        var transform = new SceneObject("thing").Transform;
        transform.LocalPosition = new Vector3(1, 5, 3);
        transform.SetLocalPosY(2);
        transform.AddLocalPosY(2);
        transform.AddLocalPosX(1);
        transform.AddLocalPosZ(1);
        // Y is set to 2 and then raised to 4, while x goes from 1 to 2 and z from 3 to 4, so no
        // call disturbs the other axes.
        Assert.Equal(new Vector3(2, 4, 4), transform.LocalPosition);
        transform.SetLocalPosX(7);
        transform.SetLocalPosZ(9);
        Assert.Equal(new Vector3(7, 4, 9), transform.LocalPosition);

        transform.SetLocalScaleX(2);
        transform.SetLocalScaleY(3);
        transform.SetLocalScaleZ(4);
        Assert.Equal(new Vector3(2, 3, 4), transform.LocalScale);
    }

    [Fact]
    public void SettingLayerAlsoChangesInactiveChildren()
    {
        var parent = new SceneObject("parent");
        // The child hangs below an inactive object, so the change must pass through inactive
        // levels as well.
        var child = new SceneObject("child", new SceneObject("middle", parent, isActive: false));
        parent.SetLayerIncludeChild(6);
        Assert.Equal((6, 6), (parent.Layer, child.Layer));

        parent.DestroyNow();
        parent.SetLayerIncludeChild(1);
        // On a destroyed object the call does nothing and does not throw, so the layer stays 6.
        Assert.Equal(6, parent.Layer);
    }

    [Fact]
    public void SpriteConvertsToSeparateTexture()
    {
        var sheet = new Texture(3, 3);
        sheet.SetBlock(0, 0, 3, 3, [1, 2, 3, 4, 5, 6, 7, 8, 9]);
        var image = new Sprite(sheet, "part", 1, 1, 2, 2).ToRawImage();
        Assert.Equal((2, 2), (image.Width, image.Height));
        // The cut starts at (1, 1) in rows of three pixels, so it takes 5 and 6 from the second
        // row and 8 and 9 from the third.
        Assert.Equal([5u, 6u, 8u, 9u], image.Pixels!);
    }

    [Fact]
    public void StopwatchRestopResetsAndStopsTime()
    {
        var watch = Stopwatch.StartNew();
        GameLoop.Step(1);
        // The stopwatch follows the game clock: one step of a second gives exactly 1000 ms,
        // whatever the real time.
        Assert.Equal(1000, watch.ElapsedMilliseconds);
        watch.Restop();
        GameLoop.Step(1);
        Assert.Equal(0, watch.ElapsedMilliseconds);
    }

    [Fact]
    public void MissingOrFailedWebRequestCountsAsError()
    {
        // The cast lets the extension method be called on null, which counts as an error just like
        // a request that ended with one.
        Assert.True(((IWebRequest?)null).IsError());
        Assert.True(new EndedRequest("", "500 Internal Server Error").IsError());
        Assert.False(new EndedRequest("", null).IsError());
    }
}
