namespace Engine.Tests.Storage;

public class FileNamesTests
{
    [Theory]
    [InlineData("effect/sys/comet 1.5", "comet 1.5", true)]
    [InlineData("凧/凧.png", "凧.png", true)]
    [InlineData("", "_", false)]
    [InlineData("movie/..", "_", false)]
    [InlineData("movie/.. ", "_", false)]
    [InlineData("../preferences.json", "preferences.json", false)]
    [InlineData("/etc/passwd", "passwd", false)]
    [InlineData("movie/D:photos", "D_photos", false)]
    [InlineData(@"\\machine\share\x", "x", false)]
    [InlineData("movie/lpt1.png", "_.png", false)]
    public void PathFromServerNeverLeadsOutOfItsFolder(string path, string name, bool staysInside)
    {
        Assert.Equal(name, FileNames.Of(path));
        Assert.Equal(staysInside, FileNames.StayInside(path));
    }
}
