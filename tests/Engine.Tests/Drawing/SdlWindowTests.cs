using Engine.Sdl;

namespace Engine.Tests.Drawing;

public class SdlWindowTests
{
    [Theory]
    [InlineData(1920, 1040, 1, 1280, 720)]
    [InlineData(3840, 2080, 2, 2560, 1440)]
    [InlineData(2560, 1400, 3, 2240, 1260)]
    [InlineData(1366, 728, 1, 1165, 655)]
    [InlineData(1024, 600, 1, 922, 518)]
    [InlineData(1080, 1920, 1, 972, 547)]
    [InlineData(640, 480, 1, 640, 360)]
    public void AWindowFitsOnItsDisplay(int freeWidth, int freeHeight, float scale, int width, int height) =>
        Assert.Equal((width, height), SdlWindow.SizeFor(freeWidth, freeHeight, scale));
}
