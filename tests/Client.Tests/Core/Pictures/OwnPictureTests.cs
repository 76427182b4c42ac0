/*
 * Checks saving screenshots and cropping a player's picture to an icon. Each test works in its own
 * temporary folder, which UserFolders uses until Dispose resets it and deletes the folder.
 * Screenshots and dialogs need several frames, so the tests step the game or let it settle before
 * they look at results, which arrive through callbacks.
 */
using Morvik;

public sealed class OwnPictureTests : WindowTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;
    readonly FakeServer _server;

    public OwnPictureTests()
    {
        UserFolders.Use(_folder);
        _server = new();
    }

    public override void Dispose()
    {
        Device.Main = new();
        UserFolders.Use(null);
        base.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The file name comes from a translated text, so its folder part is dropped and its extension
    /// becomes .png. Both variants must lead to the same two names.
    /// </summary>
    [Theory]
    [InlineData("../../Morvik{0}{1:00}.png")]
    [InlineData("Morvik{0}{1:00}.bat")]
    public void ScreenshotsOfSameMinuteAreNumberedPictures(string translated)
    {
        Graphics.Start(new CountingDevice());
        StringTable.SetStringTable(StringTable.TableData.WindowsScreenshotFileName, translated);
        // With the clock fixed, both screenshots get the same time, 202702030405, which leaves out
        // the seconds. The last two digits are the counter, 00 and then 01.
        Clock.SetLocalTime(new(2027, 2, 3, 4, 5, 6, TimeSpan.Zero));
        var names = new List<string>();
        for (var i = 0; i < 2; i++)
        {
            new SceneObject("camera").Add<Screenshot>().StartScreenshot((isSaved, name) => names.Add(isSaved ? name : "none"));
            Step(3);
        }
        Assert.Equal(["Morvik20270203040500.png", "Morvik20270203040501.png"], names);
        Assert.All(names, name => Assert.NotNull(Picture.Read(File.ReadAllBytes(Path.Combine(UserFolders.Pictures, name)))));
    }

    [Fact]
    public void FailedScreenshotRestoresInterface()
    {
        bool? isSaved = null;
        GameFieldScreenshot.StartScreenshot((done, _) => isSaved = done);
        // The interface is hidden as soon as the screenshot starts, so a failure has to show it
        // again or the player is left without it.
        Assert.False(UIManager.visibleForScreenshot);
        Step(3);
        Assert.Equal((false, true), (isSaved, UIManager.visibleForScreenshot));
    }

    [Theory]
    [InlineData(null, false, null)]
    [InlineData("notes.txt", false, null)]
    [InlineData("photo.png", false, null)]
    [InlineData("photo.png", true, 0xFF0000FFu)]
    public void PlayerCanCropRoundIconFromPicture(string? file, bool isTaken, uint? middle)
    {
        // The picture is blue on the left and red on the right. The player then drags its right half to the middle.
        Picture.Save(Path.Combine(_folder, "photo.png"), [.. Enumerable.Range(0, 400 * 200).Select(i => i % 400 < 200 ? 0xFFFF0000 : 0xFF0000FF)], 400, 200);
        File.WriteAllText(Path.Combine(_folder, "notes.txt"), "no picture");
        // A null choice stands for a player who closes the file selection without picking
        // anything.
        Device.Main = new TestMachine { Chosen = file is null ? null : Path.Combine(_folder, file) };
        var isAnswered = false;
        var icon = default(Texture);
        NetManager.inst.StartTask(ImageUtil.GalleryImageCrop(32, 32, texture => (isAnswered, icon) = (true, texture)));
        Settle();
        var refusal = Scenes.FindComponent<OkDialog>();
        if (refusal is not null)
        {
            Click(Part<Button>(refusal, "button"));
            Settle();
        }
        // Just the text file, which is no picture, brings up the message. Closing the selection
        // ends without one.
        Assert.Equal(file == "notes.txt", refusal is not null);
        if (Scenes.FindComponent<ImageCropDialog>() is { } dialog)
        {
            // Position 1 is the right end, so the view shows the red half.
            Part<ScrollView>(dialog, "view").HorizontalNormalizedPosition = 1;
            Step();
            Click(Part<Button>(dialog, isTaken ? "yesButton" : "noButton"));
            Settle();
        }
        // The pixel is in row 16 and column 8, left of the middle but within the circle, so it is
        // red only if the dragging counted. Without an icon the value is null, yet the callback
        // must still have run.
        Assert.Equal((true, middle), (isAnswered, icon?.Pixels![16 * 32 + 8]));
        // The top byte is the opacity. The corner lies outside the circle and must be fully
        // transparent.
        Assert.Equal(isTaken ? 0u : null, icon?.Pixels![0] >> 24);
        // The same two requests are expected in this order whether the player cancels, is refused
        // or finishes.
        Assert.Equal(["180", "0"], _server.Received.OfType<CommandRequestPacket>().Select(request => request.all_args));
    }
}
