namespace Engine.Tests.Storage;

public sealed class SafeFileTests : EngineTest
{
    [Fact]
    public void GamesCanWriteSameFileAtSameTime()
    {
        var folder = Directory.CreateTempSubdirectory("files").FullName;
        try
        {
            var path = Path.Combine(folder, "preferences.json");
            var left = path + ".crash.new";
            File.WriteAllText(left, "half");
            File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddDays(-1));
            Parallel.For(0, 200, game => SafeFile.Write(path, [.. Enumerable.Repeat((byte)game, 10_000)]));
            Assert.Equal(path, Assert.Single(Directory.GetFiles(folder)));
            var content = File.ReadAllBytes(path);
            Assert.Equal((10_000, 1), (content.Length, content.Distinct().Count()));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
