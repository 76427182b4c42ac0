namespace Engine.Tests.Devices;

public class DeviceTests : EngineTest
{
    sealed class Browser : Device
    {
        protected override bool Launch(string address) => true;
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("", false)]
    public void OnlyWebAndMailAddressesAreOpened(string address, bool isOpened) => Assert.Equal(isOpened, new Browser().OpenAddress(address));

    [Fact]
    public void LocalWebPagesAreOpenedWithoutEncryption()
    {
        var machine = new TestMachine();
        machine.OpenAddress("https://127.0.0.1:5000/sms/en/index.html");
        Assert.Equal(["http://127.0.0.1:5000/sms/en/index.html"], machine.Opened);
    }

    [Theory]
    [InlineData("https://127.0.0.1:5000/help/", true)]
    [InlineData("https://127.0.0.1:6000/", false)]
    [InlineData("https://example.org/", false)]
    [InlineData("mailto:help@127.0.0.1:5000", false)]
    public void OnlyPagesOfVisitedWorldAreOpenedDuringVisit(string address, bool isOpened)
    {
        HttpHosts.Visited = new("http://127.0.0.1:5000/");
        Assert.Equal(isOpened, new Browser().OpenAddress(address));
    }

    [Fact]
    public void LongMessagesFitOnScreen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "other systems break lines themselves");
        var path = "/home/" + new string('x', 100);
        Assert.Equal($"The details are in\n{path}\nplease send this file.\n\nThank you.",
            Engine.Sdl.SdlDevice.BreakLines($"The details are in {path} please send this file.\n\nThank you."));
    }
}
