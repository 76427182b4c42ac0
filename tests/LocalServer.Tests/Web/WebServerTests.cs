using System.IO.Compression;
using System.Xml.Linq;

namespace LocalServer;

public sealed class WebServerTests : IDisposable
{
    readonly RunningServer running = new();

    public void Dispose() => running.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("En")]
    public void SettingFilesNameThePortsOfThisServer(string language)
    {
        var file = XElement.Parse(running.Ask($"game_resourses_pub/MorvikSetting{language}.xml").text);
        Assert.Equal(2, file.Descendants("ServerInfo").Count());
        Assert.All(file.Descendants("port"), port => Assert.Equal(running.Server.GamePort, (int)port));
        Assert.All(file.Descendants("resourceServerUrl"), url => Assert.Equal(running.Server.Address, new((string)url)));
        Assert.Equal("1.0.0", (string?)XElement.Parse(running.Ask($"game_resourses_pub/PlannerSetting{language}.xml").text).Element("Version"));
    }

    [Fact]
    public void TheTablesNameItAsWell()
    {
        var zip = new ZipArchive(new MemoryStream(running.Fetch("game_resourses_pub/dat.zip")));
        var mappings = GlobalResourceLoader.CreateServerMappingList(GlobalResourceLoader.BundleResourceLoadBin(zip, "data/ServerMappings")!);
        Assert.All(mappings, mapping => Assert.Equal((new HostAndPort("127.0.0.1", running.Server.GamePort), true), (mapping.Host, mapping.is_title_server)));
    }

    [Theory]
    [InlineData("game_resourses_pub/win1/a.txt", 200)]
    [InlineData("game_resourses_pub/win1/b.txt", 404)]
    [InlineData("game_resourses_pub/..%2Fdata%2Fworld.db", 404)]
    [InlineData("game_resourses_pub/%2Fetc%2Fpasswd", 404)]
    [InlineData("win1/a.txt", 404)]
    public void OnlyContentIsServed(string path, int status)
    {
        Directory.CreateDirectory(Path.Combine(running.Content, "win1"));
        File.WriteAllText(Path.Combine(running.Content, "win1", "a.txt"), "a");
        Assert.Equal(status, running.Ask(path).status);
    }
}
