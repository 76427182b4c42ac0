using System.Collections;

public class LoadingImageTests : ServicesTest
{
    static readonly byte[] Png = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAADElEQVR4nGP4z8AAAAMBAQDJ/pLvAAAAAElFTkSuQmCC");

    readonly LoadingImageData _images = new();

    static string[] Kept => [.. Directory.GetFiles(Path.Combine(UserFolders.Data, "LoadingImage")).Select(Path.GetFileName).Order()!];

    IEnumerator Create(params string[] paths) =>
        _images.Create([.. paths.Select(path => new MorvikSetting.ImageUrlData { ImgUrl = path.Length > 0 ? $"http://{Server.Host}{path}" : "" })]);

    [Fact]
    public void LoadingPicturesAreDownloadedOnceAndRemovedWhenUnlisted()
    {
        Server.Page("/a.png", _ => (200, Png)).Page("/x/b.png", _ => (200, Png));
        Run(Create("/a.png", "", "/x/b.png"));
        Assert.Equal(["a.png", "b.png"], Kept);
        Assert.Equal(2, _images.GetRandomLoadingImage()!.LoadTexture()!.Width);
        Run(Create("/x/b.png"));
        Assert.Equal((2, "b.png"), (Server.Requests.Count, Assert.Single(Kept)));
        File.Delete(_images.elements[0].file_path);
        Assert.Null(_images.GetRandomLoadingImage());
        Assert.Empty(_images.elements);
    }

    [Fact]
    public void LoadingPicturesAreSavedOnlyIfValidAndOnlyInTheirFolder()
    {
        Server.Page("/gone.png", "Not here", 404).Page("/page.png", "<html>").Page("/..%2F..%2Fa.png", _ => (200, Png));
        Run(Create("/gone.png", "/page.png", "/..%2F..%2Fa.png", "/"));
        Assert.Equal("a.png", Assert.Single(Kept));
    }

    [Fact]
    public void HugeAndUnsavedLoadingPicturesDoNotStopStart()
    {
        Directory.CreateDirectory(Path.Combine(UserFolders.Data, "LoadingImage", "unsaved.png", "full"));
        Server.Page("/unsaved.png", _ => (200, Png)).Page("/huge.png", _ => (200, [.. Png, .. new byte[16 << 20]])).Page("/a.png", _ => (200, Png));
        Run(Create("/a.png", "/huge.png", "/unsaved.png"));
        Assert.Equal("a.png", Assert.Single(Kept));
    }

    [Theory]
    [InlineData(false, "LoadingImage")]
    [InlineData(true, "cache")]
    public void GameStartsAlthoughFolderForLoadingPicturesCannotBeCreated(bool isVisit, string folder)
    {
        UserFolders.IsVisit = isVisit;
        File.WriteAllText(Path.Combine(UserFolders.Data, folder), "");
        Server.Page("/a.png", _ => (200, Png));
        Run(Create("/a.png"));
        Assert.Null(_images.GetRandomLoadingImage());
    }
}
