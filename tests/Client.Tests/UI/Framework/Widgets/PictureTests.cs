/*
 * Checks three ways of changing a picture: an atlas image that finds its sprite by name, a
 * selection bar that swaps the sprite of a row, and a tween that tints a material. The sprites are
 * cut from one page of 100 x 50 units, which no test changes.
 */
using Engine.Tests.Ui;

public class PictureTests : UiTest
{
    static readonly Texture Page = new(100, 50, "page");

    static Sprite Picture(string name, float x = 0) => new(Page, name, x, 10, 20, 30);

    [Fact]
    public void AtlasImageShowsSpriteWithItsName()
    {
        var atlas = Sprites.Atlas("test");
        foreach (var name in new[] { "first", "second" })
            atlas.Add(Picture(name, name.Length));
        var image = Box("icon", 0, 0, 10, 10).Add<AtlasImage>();
        image.atlas = atlas;
        // Setting the atlas alone already shows its first sprite.
        Assert.Equal(("first", Page), (image.spriteName, image.Texture));
        image.spriteName = "second";
        // The sprite lies at x = 6, the length of its name. Divided by the page size this gives 6
        // / 100, 10 / 50, 20 / 100 and 30 / 50.
        Assert.Equal(new(0.06f, 0.2f, 0.2f, 0.6f), image.UvRect);
        image.spriteName = "";
        // An empty name removes the picture but keeps the last name, while an unknown name also
        // clears the name.
        Assert.Equal(("second", null), (image.spriteName, image.Texture));
        image.spriteName = "first";
        image.spriteName = "unknown";
        Assert.Equal(("", null), (image.spriteName, image.Texture));
        Step();
        Assert.Equal(0, Canvas.DrawList.VertexCount);
    }

    [Fact]
    public void SelectedListRowChangesPictureUntilDeselected()
    {
        var image = Box("bar", 0, 0, 10, 10).Add<Image>();
        var plain = image.Sprite = Picture("plain");
        SelectBar.Select(image, true);
        var chosen = image.Sprite;
        Assert.NotSame(plain, chosen);
        // Selecting twice must not store the chosen picture as the plain one, or Deselect could
        // not bring the plain one back.
        SelectBar.Select(image.Object, true);
        Assert.Same(chosen, image.Sprite);
        SelectBar.Deselect(image);
        Assert.Same(plain, image.Sprite);
        SelectBar.Select((Component?)null, true);
        SelectBar.Select(Canvas, true);
        Assert.Null(Canvas.Get<SelectBar>());
    }

    [Fact]
    public void TintAnimationChangesSharedMaterial()
    {
        var material = new Material("toon");
        var thing = new SceneObject("thing");
        thing.Add<MeshRenderer>().SharedMaterial = material;
        var tween = TweenTintColor.Begin(thing, Color.Black, Color.White, 1);
        Assert.Equal(Color.Black, tween.Value);
        Step(30);
        // Thirty frames are half of the one second, so red is halfway from 0 to 1.
        Assert.Equal(0.5f, material.Get("_TintColor").X, 0.01f);
        TweenTintColor.Begin(thing, Color.Black, new(1, 0, 0), 0);
        // With a duration of 0 the tween takes its end value at once and switches itself off.
        Assert.Equal((new Color(1, 0, 0), false), (tween.Value, tween.Enabled));
    }
}
